/*
 * Drives the gestoría calendar and the appointment detail through a fake platform whose answers
 * are faulted or whose records are changed between steps. The first test walks the weeks from the
 * list, the second enters by direct links, and the third starts from the home screen. Each checks
 * the page and then the log of GET requests, so a needless or missing request fails as surely as a
 * wrong text. A fault has to be set before the click that triggers the load it is meant for.
 */
import { citas } from '../../fake-api/areas/citas';
import { actualizar, boton, OFICINA, texto } from '../gestion/pasos';
import { expect, test } from '../support/test';

const CITAS = '/mobile/gestoria/citas';

test("the office goes through the gestoría's weeks and opens an appointment", async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(OFICINA);
  await app.open('/gestoria');
  await boton(page, /^Citas/).click();
  await expect(texto(page, 'HOY · Mar, 10 mar · 3 citas')).toBeVisible();
  await expect(boton(page, 'martes, 10 de marzo, 3 citas')).toHaveText('Mar10');
  await boton(page, 'jueves, 12 de marzo').click();
  await expect(boton(page, 'martes, 10 de marzo, 3 citas')).toHaveText('HOY10');

  await boton(page, /Julián Pardo Esteban/).click();
  await expect(texto(page, 'Martes, 10 de marzo de 2026')).toBeVisible();
  await expect(texto(page, '09:30 – 10:00')).toBeVisible();
  await expect(texto(page, 'DNI/NIE: 50318264T')).toBeVisible();
  await expect(texto(page, 'Falta cobrar la tasa.')).toBeVisible();
  // The handle points at the live array inside the page, so jsonValue() below also sees what was
  // pushed after this call. window.open must be replaced before the click. The double click has to
  // leave one address in the array, not two.
  const abiertas = await page.evaluateHandle(() => {
    const urls: unknown[] = [];
    Object.assign(window, { open: (url: unknown) => urls.push(url) });
    return urls;
  });
  await boton(page, 'Abrir en Google Calendar').dblclick();
  expect(await abiertas.jsonValue()).toEqual(['https://calendar.google.com/calendar/event?eid=cita%20702']);
  await texto(page, 'Volver').last().click();
  // One request in all: choosing Thursday, opening the detail and going back reuse the loaded
  // week, Monday 9 to Sunday 15 March.
  expect(platform.sent('GET', CITAS).map(({ query }) => query)).toEqual([
    { from: '2026-03-09', to: '2026-03-15' },
  ]);

  platform.fault({ path: CITAS, times: 1, answer: { status: 400 } });
  await boton(page, 'Semana siguiente').click();
  await expect(texto(page, 'No se pudieron cargar las citas')).toBeVisible();
  await expect(texto(page, /Sin citas/)).toHaveCount(0);
  // A bare record for the Sunday that ends the next week, 16 to 22 March. Without name, hours or
  // calendar link, the page must fall back to "Sin nombre" and dashes and leave out the calendar
  // button.
  const body = { citas: [{ id: '9', fecha: '2026-03-22' }] };
  platform.fault({ path: CITAS, times: 1, answer: { status: 200, body } });
  await boton(page, 'Reintentar').click();
  await boton(page, /Sin nombre/).click();
  await expect(texto(page, '— – —')).toBeVisible();
  await expect(boton(page, 'Abrir en Google Calendar')).toBeHidden();
  await texto(page, 'Volver').last().click();

  await boton(page, 'Ir a hoy').click();
  platform.fault({ path: CITAS, answer: { status: 403 } });
  await actualizar(page);
  await expect(texto(page, 'Sin acceso')).toBeVisible();
  await expect(boton(page, 'Ir a hoy')).toBeHidden();
});

test("a link finds today's appointment, and the detail shows what the list showed last", async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(OFICINA);
  await app.open('/gestoria/cita/abc');
  await expect(texto(page, 'ID de cita inválido')).toBeVisible();
  await app.open('/gestoria/cita/706');
  await expect(texto(page, 'Cita no disponible')).toBeVisible();

  platform.fault({ path: CITAS, times: 1, answer: { status: 400 } });
  await app.open('/gestoria/cita/701');
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Programada')).toBeVisible();
  // The link carries an id but no date, so the page searches today alone, with from and to both 10
  // March. The last entry is the request made by the retry.
  expect(platform.sent('GET', CITAS).at(-1)!.query).toEqual({ from: '2026-03-10', to: '2026-03-10' });

  await texto(page, 'Volver').last().click();
  await page.getByRole('tab', { name: 'Gestoría' }).click();
  // The record changes after the detail has shown "Programada". Once the list shows "Cancelada",
  // the detail opened from it must not fall back to the older state.
  platform.of(citas).find(({ id }) => id === 701)!.estado = 'cancelada';
  await boton(page, /^Citas/)
    .last()
    .click();
  await boton(page, /Talleres Ochoa.*Cancelada/).click();
  await expect(texto(page, '12:30 – 13:00')).toBeVisible();
  await expect(texto(page, 'Programada')).toHaveCount(0);
});

test("an appointment that today's fresh answer lacks is asked for all the same", async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: CITAS, times: 1, answer: { status: 200, body: {} } });
  await app.prepare({ ...OFICINA, edition: 'tesk-app' });
  await app.open();
  await boton(page, /Julián Pardo/).click();
  await expect(texto(page, 'Cita no disponible')).toBeVisible();
  await texto(page, 'Volver').last().click();
  await boton(page, /Julián Pardo/).click();
  await expect(texto(page, '09:30 – 10:00')).toBeVisible();
  // One request got the empty body and the other found him, so reopening the detail asks again
  // instead of repeating "Cita no disponible".
  expect(platform.sent('GET', CITAS)).toHaveLength(2);
});
