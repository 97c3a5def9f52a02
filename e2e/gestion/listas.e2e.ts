/*
 * Tests the lists of courses, enrolments and vehicles while the line is silent, refuses or answers
 * oddly. Each test starts from the office session prepared in `beforeEach`. `hold` keeps an answer
 * back until `release`, which gives time to look at the loading state, and `heal` puts the normal
 * answers back between stages.
 */
import { expect, test } from '../support/test';
import { actualizar, boton, OFICINA, texto } from './pasos';

const CURSOS = '/mobile/formacion/cursos';
const INSCRIPCIONES = '/mobile/formacion/inscripciones';
const FLOTA = '/mobile/vehiculos';

test.beforeEach(({ app }) => app.prepare(OFICINA));

test('a word typed into the courses search on a silent line arrives whole', async ({
  app,
  page,
  platform,
}) => {
  const apertura = platform.hold('GET', CURSOS);
  await app.open('/cursos');
  const campo = page.getByLabel('Buscar cursos...');
  await expect(texto(page, 'Cargando cursos...')).toBeVisible();
  await expect(campo).toBeHidden();
  apertura.release();
  await expect(boton(page, /^CAP Continua/)).toContainText(
    /Impartiendose.*09 mar - 13 mar.*Inscritos.*Plazas/,
  );

  platform.heal();
  const linea = platform.hold('GET', CURSOS);
  await campo.click();
  // Keys go to whatever has the focus. If the loading state replaced the field, the letters after
  // the first would be lost, which is why value and focus are both checked.
  await page.keyboard.type('adr ');
  await expect(texto(page, 'Cargando cursos...')).toBeVisible();
  await expect(campo).toHaveValue('adr ');
  await expect(campo).toBeFocused();
  // Four keys give four requests besides the opening one, the last with its space kept. They may
  // arrive in any order, hence the sort.
  await expect
    .poll(() =>
      platform
        .sent('GET', CURSOS)
        .map(({ query }) => query.query ?? '')
        .sort(),
    )
    .toEqual(['', 'a', 'ad', 'adr', 'adr ']);
  linea.release();
  await expect(boton(page, /Inscritos/)).toHaveCount(2);

  await page.keyboard.type('z');
  await expect(texto(page, 'Sin resultados')).toBeVisible();
  await boton(page, 'Borrar búsqueda').click();
  await boton(page, /^CAP Continua/).click();
  await expect(page).toHaveURL(/\/curso\/301$/);
});

test('enrolments are searched after a pause, with the former rows standing', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: INSCRIPCIONES, times: 1, answer: { status: 403 } });
  await app.open('/inscripciones');
  await expect(texto(page, 'No se pudo cargar')).toBeVisible();
  await expect(boton(page, 'Nuevo alumno')).toBeVisible();

  const campo = page.getByLabel('Buscar por nombre o DNI...');
  const primera = platform.hold('GET', INSCRIPCIONES);
  // Here the outer spaces are cut off: the log below has `lozano`. With no rows yet, the loading
  // text may show in full.
  await campo.fill(' lozano ');
  await expect(texto(page, 'Cargando inscripciones...')).toBeVisible();
  await expect(campo).toBeFocused();
  primera.release();
  await expect(boton(page, /^Jorge Lozano/)).toContainText(/Apto.*250€/);
  await expect(texto(page, /^Deuda/)).toBeHidden();

  platform.heal();
  const segunda = platform.hold('GET', INSCRIPCIONES);
  // With rows on screen the former result stays until the new one comes, and the clear button is
  // hidden while the busy sign shows.
  await campo.fill('53810264');
  await expect(page.getByLabel('Buscando')).toBeVisible();
  await expect(boton(page, 'Borrar búsqueda')).toBeHidden();
  await expect(boton(page, /^Jorge Lozano/)).toBeVisible();
  segunda.release();
  await expect(boton(page, /^Mohamed/)).toContainText(/1250€.*Deuda: 450€/);
  expect(platform.sent('GET', INSCRIPCIONES).map(({ query }) => query)).toEqual([
    {},
    { query: 'lozano' },
    { query: '53810264' },
  ]);

  platform.heal();
  // The number 1 and the text '1' are the same enrolment, so the first row is kept. Its missing
  // amount reads as 0€.
  const data = [
    { id_inscripcion: 1, contacto_nombre: 'Primera' },
    { id_inscripcion: '1', contacto_nombre: 'Repetida' },
  ];
  platform.fault({ path: INSCRIPCIONES, answer: { status: 200, body: { data } } });
  await actualizar(page);
  await expect(boton(page, /€/)).toHaveText(['Primera0€']);
  await boton(page, /^Primera/).click();
  await expect(page.getByText('El detalle de la inscripción aún no está disponible en la app')).toBeVisible();
  await boton(page, 'Nuevo alumno').click();
  await expect(page).toHaveURL(/\/alumno\/nuevo$/);
});

test('a list that fails says so, is tried again, and then keeps its rows', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: FLOTA, times: 1, answer: { status: 403 } });
  await app.open('/flota');
  await expect(texto(page, 'No se pudo cargar')).toBeVisible();
  await expect(texto(page, 'No hay vehículos')).toBeHidden();
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Seat Ibiza')).toBeVisible();

  // The same refusal, now with rows on screen, adds a notice and leaves them standing.
  platform.fault({ path: FLOTA, times: 1, answer: { status: 403 } });
  await actualizar(page);
  await expect(texto(page, 'No se pudo actualizar.')).toBeVisible();
  await expect(texto(page, '4821 KLM')).toBeVisible();

  // An answer of 200 without a list counts as an empty fleet.
  platform.fault({ path: FLOTA, answer: { status: 200, body: {} } });
  await actualizar(page);
  await expect(texto(page, 'No hay vehículos')).toBeVisible();
});
