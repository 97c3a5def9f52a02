/*
 * Tests the home of the `tesk-app` edition: the choice of company and centre, the day that follows
 * from it, the search for a person and the scripts it downloads. The chosen centre goes into the
 * requests for the day and for its classes, so the log of queries tells whether a choice was
 * applied. Permissions and identities are edited in the fake API's own objects, and take effect at
 * the next sign-in or switch of company.
 */
import type { Page } from '@playwright/test';

import { contactos } from '../../fake-api/areas/contactos';
import { sesion } from '../../fake-api/areas/sesion';
import { expect, NOW, test } from '../support/test';
import { actualizar, boton, OFICINA, texto } from './pasos';

/**
 * `as const` keeps the edition a literal type; without it the property would widen to string.
 */
const TESK = { ...OFICINA, edition: 'tesk-app' } as const;
const HOY = '/mobile/inicio/hoy';
const BUSQUEDA = '/mobile/contactos/search';
const CLASES = /^\d+ clases? hoy · /;

const buscar = (page: Page, q: string) => page.getByLabel('Buscar persona').fill(q);

test('a chosen centre narrows the day and survives a restart; the day leads to its details', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(TESK);
  await app.open();
  await expect(boton(page, '3 exámenes hoy · 2 teórico · 1 circulación')).toBeVisible();
  await boton(page, 'Trabajando en Faro Centro · Todos los centros').click();
  await expect(page.getByRole('dialog').getByRole('heading')).toHaveText(['Centro']);
  await boton(page, 'Faro Centro').click();
  await expect(texto(page, 'Gestoría · toda la sociedad')).toBeVisible();

  // Opening again does for a restart. The third query below already has centre 12, so the stored
  // choice is applied before the day is asked for. The exams fall from 2 + 1 = 3 to 1 + 1 = 2.
  await app.open();
  await boton(page, '2 exámenes hoy · 1 teórico · 1 circulación').click();
  expect(platform.sent('GET', HOY).map(({ query }) => query)).toEqual([
    {},
    { centro: '12' },
    { centro: '12' },
  ]);
  await expect(texto(page, 'Aitana Campos Vera')).toBeVisible();
  // This pupil's row is plain text and not a button, so it leads nowhere.
  await expect(boton(page, /Aitana Campos/)).toHaveCount(0);
  await boton(page, '11:15 Lucía Marín Soto, Examen · teorico · DGT Navarra').click();
  await expect(page).toHaveURL(/\/contacto\/501$/);
  await page.goBack();

  await boton(page, '09:30 Julián Pardo Esteban, Cita · Transferencia').click();
  await expect(texto(page, 'Confirmada')).toBeVisible();
  await page.goBack();

  platform.fault({ path: '/mobile/clases/hoy', times: 1, answer: { status: 403 } });
  await boton(page, CLASES).click();
  await expect(page.getByRole('heading', { name: 'Clases de hoy · Faro Centro' })).toBeVisible();
  await expect(texto(page, 'No se ha podido cargar.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Por confirmar').first()).toBeVisible();
  expect(platform.sent('GET', '/mobile/clases/hoy').at(-1)?.query).toEqual({ centro: '12' });
});

test('a search leads to a person, or to the sign-up once its own answer has found nobody', async ({
  app,
  page,
  platform,
}) => {
  // Ten matches against a limit of 8 leave 10 - 8 = 2 for the hint to announce.
  for (let i = 0; i < 10; i++) platform.of(contactos).crear({ nombre_completo: `ANA ZURITA ${i}` });
  await app.prepare(TESK);
  await app.open();
  await buscar(page, ' zurita ');
  await expect(texto(page, 'Y 2 más: afina la búsqueda.')).toBeVisible();
  expect(platform.sent('GET', BUSQUEDA).map(({ query }) => query)).toEqual([{ q: 'zurita', limit: '8' }]);

  await buscar(page, 'xyz');
  await expect(texto(page, 'Nadie con «xyz» en este contexto.')).toBeVisible();
  // The earlier search found nobody. While the new one is pending that message has to go, or it
  // would seem to speak of the plate just typed.
  const lenta = platform.hold('GET', BUSQUEDA);
  await buscar(page, '5566JKL');
  await expect(page.getByLabel('Buscando')).toBeVisible();
  await expect(page.getByText('Nadie con')).toHaveCount(0);
  lenta.release();
  await expect(boton(page, 'TERESA MARÍN AGUILAR')).toContainText('5566JKL · comprador');
  await boton(page, 'TERESA MARÍN AGUILAR').click();
  await expect(page).toHaveURL(/\/contacto\/506$/);
  await page.goBack();

  platform.heal();
  platform.fault({ path: BUSQUEDA, times: 1, answer: { status: 403 } });
  await buscar(page, 'PEÑA & HIJOS');
  await expect(texto(page, 'No se pudo buscar.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await boton(page, 'Crear contacto').click();
  // The predicate compares the decoded parameter: an unescaped `&` would end `q` right after the
  // first word.
  await expect(page).toHaveURL(
    ({ pathname, searchParams }) => pathname === '/alta' && searchParams.get('q') === 'PEÑA & HIJOS',
  );
});

test('a start without coverage says so, and fills by itself', async ({ app, page, platform }) => {
  // Both sides are cut before the start: the platform cannot be reached and the device reports no
  // network.
  platform.reach(false);
  await app.prepare({ ...TESK, device: { network: { connected: false, reachable: false } } });
  await app.open();
  await buscar(page, 'lucia');
  await expect(texto(page, 'Sin conexión: la búsqueda vuelve cuando haya red.')).toBeVisible();
  await expect(texto(page, 'Sin conexión: se actualizará al volver la red.')).toBeVisible({
    timeout: 15_000,
  });

  // Nothing is tapped or typed from here on: the day and the waiting search for `lucia` must both
  // run on their own.
  await app.restoreNetwork();
  await expect(boton(page, CLASES)).toBeVisible();
  await expect(boton(page, 'LUCÍA MARÍN SOTO')).toBeVisible();
  await expect(page.getByText('Sin conexión')).toHaveCount(0);
});

test('a pull mends a failed list of centres; exams alone leave no "Hoy"', async ({ app, page, platform }) => {
  platform.fault({ path: '/mobile/centros', times: 1, answer: { status: 403 } });
  platform.fault({
    path: HOY,
    answer: { status: 200, body: { clases: null, examenes: { items: [{ id: 1 }] } } },
  });
  await app.prepare(TESK);
  await app.open();
  await expect(texto(page, 'No se ha podido cargar. Desliza hacia abajo para reintentar.')).toBeVisible();
  // The day waits for the list of centres, so while that has failed it is not even requested. One
  // pull has to load both.
  expect(platform.sent('GET', HOY)).toEqual([]);

  await actualizar(page);
  await expect(boton(page, /^Trabajando en/)).toBeVisible();
  // The exam has nothing but an id, so it is counted under `otros`, in the singular, and its pupil
  // gets a general label on the next screen.
  await boton(page, '1 examen hoy · 1 otros').click();
  await expect(texto(page, 'Alumno sin ficha')).toBeVisible();
  await expect(texto(page, 'Hoy')).toHaveCount(0);
});

test('another company brings its own home, without what was searched for or what it may not see', async ({
  app,
  page,
  platform,
}) => {
  const marta = platform.of(sesion).people.find(({ email }) => email === OFICINA.as)!;
  // Taken before the pushes, as the pattern for two more identities. The `profesor` one must add
  // no entry to the sheet: the name is found twice for three identities.
  const [suya] = marta.identidades;
  marta.identidades.push(
    { ...suya!, id: 198, tipo: 'profesor' },
    { ...suya!, id: 199, tipo: 'admin', descripcion: '', alcance_nombre: 'Faro Formación' },
  );
  await app.prepare(TESK);
  await app.open();
  await buscar(page, 'lucia');
  await expect(boton(page, 'LUCÍA MARÍN SOTO')).toBeVisible();
  await expect(boton(page, CLASES)).toBeVisible();

  // Changed while the home is open; the smaller set shows after the switch, which must also drop
  // the search results of the former company.
  marta.permisos = ['formacion'];
  await boton(page, /^Trabajando en/).click();
  await expect(page.getByRole('dialog').getByText('Marta Gil Prado')).toHaveCount(2);
  await boton(page, 'Faro Formación, admin').click();
  await expect(boton(page, 'Trabajando en Faro Formación · Todos los centros')).toBeVisible();
  await expect(boton(page, /^(Nuev|Inscribir)/)).toHaveText([/Formación/]);
  await expect(texto(page, 'Hoy')).toHaveCount(0);
  await expect(boton(page, 'LUCÍA MARÍN SOTO')).toHaveCount(0);
  await boton(page, 'Inscribir en curso').click();
  await expect(page).toHaveURL(/\/inscripciones$/);
});

test('a second tap chooses nothing more in the sheet, and a refused company leads back', async ({
  app,
  page,
  platform,
}) => {
  const { identidades } = platform.of(sesion).people.find(({ email }) => email === OFICINA.as)!;
  identidades.push({ ...identidades[0]!, id: 199, alcance_nombre: 'Faro Formación' });
  await app.prepare(TESK);
  await app.open();
  await expect(boton(page, CLASES)).toBeVisible();
  await boton(page, /^Trabajando en/).click();
  const otra = boton(page, /^Faro Formación/);
  // Hovering waits until the row has stopped moving, so the box is measured on a sheet at rest.
  await otra.hover();
  const { x, y } = (await otra.boundingBox())!;
  // The sheet is held on its way out, where the rows above pass under the finger.
  await page.clock.pauseAt(NOW.getTime() + 50_000);
  await boton(page, 'Faro Norte').click();
  // A raw click at the remembered point, 20 pixels inside the row. A locator click would wait for
  // its element to settle and so miss the moment.
  await page.mouse.click(x + 20, y + 20);
  await page.clock.resume();
  // The centre has changed and the company has not: the first tap counted, the second did nothing.
  await boton(page, 'Trabajando en Faro Centro · Faro Norte').click();

  platform.fault({ path: '/mobile/auth/select-identidad', answer: { status: 403 } });
  await otra.click();
  await expect(texto(page, 'No se pudo cambiar de perfil')).toBeVisible();
  await boton(page, 'Aceptar').click();
  await expect(boton(page, 'Trabajando en Faro Centro · Faro Norte')).toBeVisible();
  await expect(boton(page, /Julián Pardo/)).toBeVisible();
});

test('the home loads neither the sign-up wizard nor card reading', async ({ app, page }) => {
  const scripts: Promise<string>[] = [];
  page.on('response', (response) => response.url().includes('.js') && scripts.push(response.text()));
  // Waits for the bodies caught so far and returns the marker texts found in them, so it can be
  // asked again after a further step.
  const cargados = async () => {
    const todo = (await Promise.all(scripts)).join('');
    return ['Teclear los datos', 'Se necesita el codigo CAN'].filter((text) => todo.includes(text));
  };
  await app.prepare(TESK);
  await app.open();
  await expect(boton(page, CLASES)).toBeVisible();
  expect(await cargados()).toEqual([]);

  await boton(page, 'Crear contacto').click();
  await expect(texto(page, '¿Quién es?')).toBeVisible();
  // The marker turns up once the wizard is open, which shows that the empty result above was not
  // due to a wrong text.
  expect(await cargados()).toContain('Teclear los datos');
});
