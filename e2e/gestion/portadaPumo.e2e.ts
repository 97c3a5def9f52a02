/*
 * Tests the home screen of the office: today's appointments, the counters and the ways on from
 * both. The permissions decide what is shown and also what is requested. An answer that fails or
 * lacks its number must look different from a free day or a real figure.
 */
import { sesion } from '../../fake-api/areas/sesion';
import { expect, test } from '../support/test';
import { actualizar, boton, OFICINA, texto } from './pasos';

const CITAS = '/mobile/gestoria/citas';

test('the home shows the day and the counters, and the next morning that day', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(OFICINA);
  await app.open();
  await expect(texto(page, 'Hola, Marta')).toBeVisible();
  await expect(boton(page, 'Mi jornada, fichar entrada o salida')).toBeVisible();
  await expect(boton(page, /^\d\d:\d\d/)).toHaveText([/09:30Julián/, /12:30Talleres/, /17:00Carmen/]);
  // Selected by accessible name, such as `Vehículos: 3`, but compared by visible text, where the
  // number comes first.
  await expect(boton(page, /^\S+: \d+$/)).toHaveText([
    /4Alumnos/,
    /4Cursos/,
    /2Profesores/,
    /3Vehículos/,
    /Personal/,
    /Recibos/,
  ]);

  await boton(page, /Julián Pardo/).click();
  await expect(texto(page, 'Confirmada')).toBeVisible();
  await page.goBack();
  await boton(page, 'Vehículos: 3').click();
  await expect(page).toHaveURL(/\/flota$/);

  // The clock moves to the next day without a reload, so the home has to notice the date when its
  // tab is opened again.
  await page.clock.setSystemTime(new Date('2026-03-11T08:00:00+01:00'));
  await page.getByRole('tab', { name: 'Resumen' }).click();
  await expect(boton(page, /^\d\d:\d\d/)).toHaveText([/11:00Transportes Arganda/]);
  expect(platform.sent('GET', CITAS).at(-1)?.query).toEqual({ from: '2026-03-11', to: '2026-03-11' });
});

test('nothing is shown or asked for that the permissions hide, not even by a pull', async ({
  app,
  page,
  platform,
}) => {
  platform.of(sesion).people.find(({ email }) => email === OFICINA.as)!.permisos = ['personal.nominas'];
  platform.fault({ path: '/mobile/recibos', times: 1, answer: { status: 200, body: {} } });
  await app.prepare(OFICINA);
  await app.open();
  // The looser pattern also takes counters without a number, so a list of two proves that the
  // others are absent. Recibos has a dash because its answer held no figure.
  await expect(boton(page, /^\S+: /)).toHaveText([/\dPersonal/, /–Recibos/]);
  await expect(texto(page, 'Citas de gestoría hoy')).toHaveCount(0);

  await actualizar(page);
  await expect(boton(page, /^Recibos: \d/)).toBeVisible();
  // Read after the pull, so it covers the opening and the pull together.
  expect(platform.sent('GET', /citas|stats|profesores|vehiculos/)).toEqual([]);
});

test('appointments that could not be loaded are not a free day', async ({ app, page, platform }) => {
  platform.fault({ path: CITAS, answer: { status: 403 } });
  platform.fault({ path: '/mobile/profesores', answer: { status: 403 } });
  await app.prepare(OFICINA);
  await app.open();
  await expect(texto(page, 'No se pudieron cargar las citas')).toBeVisible();
  await expect(texto(page, 'Sin citas para hoy')).toHaveCount(0);
  await expect(boton(page, 'Profesores: –')).toBeVisible();

  // Healing lifts both refusals; the new fault then gives a day that is really empty, the case the
  // free-day text is meant for.
  platform.heal();
  platform.fault({ path: CITAS, answer: { status: 200, body: { citas: [] } } });
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Sin citas para hoy')).toBeVisible();
});
