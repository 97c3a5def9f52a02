/*
 * Walks through an instructor's monthly hours in a browser, against a fake platform whose answers
 * the tests can replace. A fault has to be set before the tap that sends the request, and the log
 * of sent requests then tells which months or instructors were really asked for. One test goes in
 * as the office, the other as the instructor.
 */
import { expect, test } from '../support/test';
import { actualizar, boton, OFICINA, texto } from './pasos';

const HORAS = '/mobile/profesores/:id/horas';

test("the office goes through an instructor's months", async ({ app, page, platform }) => {
  // The second row has no `persona_id`, so its button must be disabled. The first repeats its
  // surname in capitals after a trailing space, yet the heading has to read exactly `Andrés Vega`.
  const profesores = [
    { persona_id: 402, nombre: 'Andrés Vega ', apellidos: 'VEGA' },
    { apellidos: 'Sin Ficha' },
  ];
  platform.fault({ path: '/mobile/profesores', answer: { status: 200, body: { profesores } } });
  await app.prepare(OFICINA);
  await app.open('/profesores');
  await expect(boton(page, 'Sin Ficha')).toBeDisabled();
  await boton(page, 'Andrés Vega').click();
  await expect(page.getByRole('heading', { name: 'Andrés Vega', exact: true })).toBeVisible();
  await expect(texto(page, '1 clase dada sin firma del alumno (computan; refirmar)')).toBeVisible();
  await expect(texto(page, '09/03 13:00 · Paula Navarro Gil · 0,75 h')).toBeVisible();
  await expect(boton(page, 'Mes siguiente')).toBeDisabled();

  await expect(texto(page, 'Lucía Marín Soto')).toBeHidden();
  await boton(page, /^Clases prácticas/).click();
  await boton(page, 'Mes anterior').click();
  await expect(texto(page, 'Febrero 2026')).toBeVisible();
  await expect(texto(page, 'Lucía Marín Soto')).toBeVisible();
  await expect(texto(page, 'Horas retiradas')).toBeHidden();

  await boton(page, 'Diciembre 2025: 0 h').click();
  await expect(texto(page, 'Sin actividad en diciembre 2025.')).toBeVisible();
  await boton(page, 'Volver a hoy').click();
  await expect(texto(page, 'mes en curso')).toBeVisible();
  // The return to the current month adds no fourth request: March is asked for once and shown
  // twice.
  expect(platform.sent('GET', HORAS).map(({ query }) => query.mes)).toEqual([
    '2026-03',
    '2026-02',
    '2025-12',
  ]);

  platform.fault({ path: HORAS, times: 1, answer: { status: 403 } });
  await actualizar(page);
  await expect(texto(page, 'No se pudo cargar el resumen.')).toBeVisible();
  await expect(texto(page, 'TOTAL FACTURABLE')).toBeHidden();

  // Null lists and a total sent as text must not break the screen: the one concept still gets its
  // line.
  const body = {
    total: '0',
    conceptos: [{ label: 'Festivo', horas: 8 }],
    detalle: null,
    retiradas: null,
    sinFirma: null,
  };
  platform.fault({ path: HORAS, answer: { status: 200, body } });
  await boton(page, 'Reintentar').click();
  await expect(texto(page, '8 h · no computa')).toBeVisible();

  await boton(page, 'Profesores').click();
  await expect(page).toHaveURL(/\/profesores$/);
});

test('an instructor opens their own hours in their edition; an id that is none asks nothing', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ edition: 'tesk-pro', as: 'profesor@kovri.test' });
  await app.open('/profesor-horas/0');
  await expect(page.getByRole('heading', { name: 'Horas del profesor' })).toBeVisible();
  // Id 0 is turned down before any request, so a retry ends in the same message and the log below
  // holds 402 alone.
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'No se pudo cargar el resumen.')).toBeVisible();

  await boton(page, 'Profesores').click();
  await boton(page, /Resumen facturable del mes/).click();
  await expect(texto(page, 'TOTAL FACTURABLE')).toBeVisible();
  expect(platform.sent('GET', HORAS).map(({ path }) => path)).toEqual(['/mobile/profesores/402/horas']);
});
