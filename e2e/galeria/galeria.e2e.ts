/*
 * Exercises the app's building blocks on its gallery page, where the `pieza` parameter picks what
 * is shown: sheets, lists, dates, a signature box and icons. Each test prepares the app, opens one
 * piece and works it as a user would, checking texts, focus and the requests sent. Faults and
 * device settings stand in for a photo served by the platform and for a signature box that stops
 * answering. Where a result depends on a time limit, the page's clock is moved by hand.
 */
import type { Locator, Page } from '@playwright/test';

import { trazar } from '../support/firma';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

test('a sheet keeps what was typed while it asks, warns and reports a failure', async ({ app, page }) => {
  await app.prepare();
  await app.open('/galeria?pieza=hojas');
  await boton(page, 'Abrir hoja').click();
  await page.getByLabel('Motivo').fill('Lluvia');

  await boton(page, 'Adjuntar justificante').click();
  const opciones = page.getByRole('dialog', { name: 'Añadir documento' });
  await boton(opciones, 'Hacer una foto. Con la cámara del teléfono').click();
  await expect(opciones).toBeHidden();
  await expect(page.getByText('Opción: camara').last()).toBeVisible();

  // The keyboard goes where the eye does, and comes back.
  const adjuntar = page.locator('button', { hasText: 'Adjuntar justificante' });
  await adjuntar.click();
  // Focus goes to the dialog itself on opening, and back to the button that opened it on closing.
  await expect(opciones).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Opción: ninguna').last()).toBeVisible();
  await expect(adjuntar).toBeFocused();

  const anular = page.locator('button', { hasText: 'Anular del todo' });
  await anular.click();
  const pregunta = page.getByRole('alertdialog', { name: '¿Anular la clase?' });
  await page.keyboard.press('Escape');
  await expect(pregunta).toBeHidden();
  await expect(anular).toBeFocused();
  await expect(page.getByLabel('Motivo')).toHaveValue('Lluvia');

  await boton(page, 'Cancelar la clase').click();
  const toast = page.getByRole('alert').filter({ hasText: 'Sin conexión' });
  await expect(toast).toHaveCount(1);
  await toast.click();
  await expect(toast).toBeHidden();

  await boton(page, 'Anular del todo').click();
  await boton(pregunta, 'Anular').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a long list fills a sheet, and each search begins at its top', async ({ app, page }) => {
  await app.prepare();
  await app.open('/galeria?pieza=hojas');
  await boton(page, 'Elegir de una lista').click();
  // The wheel turns whatever lies under the mouse, so the pointer must be over the list first.
  await boton(page, 'Alumno 5').hover();
  await page.mouse.wheel(0, 20_000);
  // Playwright does not count a row as hidden for being scrolled out of view, so this passes only
  // when distant rows are no longer rendered.
  await expect(boton(page, 'Alumno 5')).toBeHidden();
  // If the list stayed scrolled far down, the few matches could lie out of reach above.
  await page.getByLabel('Buscar').fill('99');
  await boton(page, 'Alumno 99').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a day is chosen in the calendar, within its bounds, and forgotten when cancelled', async ({
  app,
  page,
}) => {
  await app.prepare();
  await app.open('/galeria?pieza=fechas');
  await boton(page, 'Fecha en una hoja').click();
  const hoja = page.getByRole('dialog', { name: 'Registrar pago' });
  await boton(hoja, 'Fecha: jueves, 5 de febrero de 2026').click();
  await boton(page, 'miércoles, 11 de febrero de 2026').click();
  // Cancelling drops 11 February: the field and the reopened calendar are both back at 5 February.
  await boton(page, 'Cancelar').click();
  await boton(hoja, 'Fecha: jueves, 5 de febrero de 2026').click();
  await expect(page.getByText('jue, 5 feb')).toBeVisible();
  await boton(page, 'Elegir año').click();
  await boton(page, 'Año 2025').click();
  // Changing the year keeps the month, so one step back from February 2025 is January 2025.
  await boton(page, 'Mes anterior').click();
  await boton(page, 'miércoles, 1 de enero de 2025').click();
  await boton(page, 'Aceptar la fecha').click();
  await boton(hoja, 'Fecha: miércoles, 1 de enero de 2025').click();
  await boton(page, 'Cancelar').click();
  await page.keyboard.press('Escape');
  await expect(hoja).toBeHidden();

  await boton(page, 'Fecha:').click();
  // 1 and 11 March cannot be picked, while 2 March can.
  await expect(boton(page, 'miércoles, 11 de marzo de 2026')).toBeDisabled();
  await expect(boton(page, 'domingo, 1 de marzo de 2026')).toBeDisabled();
  await boton(page, 'lunes, 2 de marzo de 2026').click();
  await boton(page, 'Aceptar la fecha').click();
  await expect(boton(page, 'Fecha: lunes, 2 de marzo de 2026')).toBeVisible();
});

test('a failed load says so, and one that fails later leaves what is there', async ({ app, page }) => {
  await app.prepare();
  await app.open('/galeria?pieza=listas');
  // Nothing is loaded yet, so the failure takes the place of the list. The later one comes with
  // rows on screen and only adds a notice.
  await boton(page, 'Falla').click();
  await expect(page.getByText('No se pudieron cargar los alumnos')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Permiso B, clase 2', { exact: true })).toBeVisible();
  await boton(page, 'Falla').click();
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  await expect(page.getByText('Permiso B, clase 2', { exact: true })).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('No se pudo actualizar.')).toBeHidden();
  // Pressed with Enter, so refreshing works from the keyboard too.
  await boton(page, 'Actualizar').press('Enter');
  await expect(page.getByText('Recargas: 1')).toBeVisible();
  await boton(page, 'Llega vacía').click();
  await expect(page.getByText('No tienes alumnos asignados')).toBeVisible();
});

const PNG =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

test('a picture behind the login comes with the token, also in a browser', async ({
  app,
  page,
  platform,
}) => {
  const answer = { status: 200, body: Buffer.from(PNG, 'base64'), headers: { 'content-type': 'image/png' } };
  // A fault can also carry a good answer; this one serves the picture.
  platform.fault({ path: '/mobile/auth/foto', answer });
  await app.prepare({ as: 'profesor@kovri.test' });
  await app.open('/galeria?pieza=listas');
  await boton(page, 'Llega').click();
  await expect(page.getByText('Lucía Ferrer').first()).toBeVisible();
  // Nothing asks for the photo before the variant with a session is chosen.
  expect(platform.sent('GET', '/mobile/auth/foto')).toHaveLength(0);
  await boton(page, 'Con sesión').click();
  // An `img` tag cannot send an Authorization header, so the picture has to be fetched with the
  // token and shown from a blob URL.
  await expect(page.locator('img[src^="blob:"]')).toBeVisible();
  expect(platform.sent('GET', '/mobile/auth/foto')[0]!.headers.authorization).toMatch(/^Bearer .+/);
});

/** Lets the page's time run on, a second at a time, so that it draws in between. */
async function waitFor(page: Page, awaited: Locator) {
  // toPass has no time limit of its own, so it repeats until the locator shows or the test runs
  // out of time. The 50 ms check keeps each round short.
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(awaited).toBeVisible({ timeout: 50 });
  }).toPass();
}

test('a signature arrives once, as a picture of the drawing alone', async ({ app, page }) => {
  await app.prepare();
  await app.open('/galeria?pieza=firma');
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();
  await expect(boton(page, 'Firmar y Confirmar')).toBeDisabled();
  await trazar(page);
  await boton(page, 'Firmar y Confirmar').click();
  // A second tap straight after the first must not deliver a second signature.
  await boton(page, 'Firmar y Confirmar').click();
  await expect(page.getByText('Firmas recibidas: 1')).toBeVisible();

  const url = await page.locator('img[alt="Firma recibida"]').getAttribute('src');
  const png = Buffer.from(url!.replace('data:image/png;base64,', ''), 'base64');
  expect(png.subarray(1, 4).toString()).toBe('PNG');
  // A PNG header holds width and height as big-endian 32-bit numbers at bytes 16 and 20.
  const [width, height] = [png.readUInt32BE(16), png.readUInt32BE(20)];
  // Allows widths from 99 to 113 and, below, heights from 79 to 93: the size of the strokes with
  // some leeway, not of the whole box.
  expect(Math.abs(width - 106)).toBeLessThan(8);
  expect(Math.abs(height - 86)).toBeLessThan(8);
});

test('a box that stops answering says so and comes back', async ({ app, page }) => {
  // Silent from the start, so the box is drawn but never reports that it is ready.
  await app.prepare({ device: { 'signature-canvas': { silent: true } } });
  await app.open('/galeria?pieza=firma');
  const failed = page.getByText('El recuadro de firma no ha cargado bien. Pulsa «Reintentar».');
  await expect(page.getByRole('img', { name: 'Recuadro de firma' })).toBeVisible();
  await waitFor(page, failed);
  // The box must answer again before the retry, or the retry would fail in the same way.
  await app.device('signature-canvas', { silent: false });
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();

  // Drawn while the box still answers; it falls silent only for the reading, which leads to a
  // different message.
  await trazar(page);
  await app.device('signature-canvas', { silent: true });
  await boton(page, 'Firmar y Confirmar').click();
  await expect(page.getByText('Leyendo la firma…')).toBeVisible();
  const alerta = page.getByRole('alertdialog', { name: 'El recuadro no responde' });
  await waitFor(page, alerta);
  await app.device('signature-canvas', { silent: false });
  await boton(alerta, 'Reintentar').click();
  await expect(failed).toBeHidden();
  // Retrying leads back to a box that asks for a signature.
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();
});

test('a further icon set is fetched with its first icon; the row of a switch takes the tap', async ({
  app,
  page,
}) => {
  const fuentes: string[] = [];
  // Listens before the app opens, so that a font requested during loading would be caught as well.
  page.on('request', (una) => /Material\w+/.test(una.url()) && fuentes.push(una.url()));
  await app.prepare();
  await app.open('/galeria');
  const piezas = boton(page, 'piezas');
  // Waiting for the button first gives the empty list of requests a meaning: the page is up and no
  // such font was needed.
  await expect(piezas).toBeVisible();
  expect(fuentes).toEqual([]);
  await piezas.click();
  // The semicolon in the selector keeps `material` from also matching `material-community`.
  for (const fuente of ['material', 'material-community'])
    await expect(page.locator(`[style*="font-family: ${fuente};"]`)).toHaveCount(2);

  // A tap on the row's text, not on the switch, turns it off.
  await page.getByText('Por WhatsApp').click();
  await expect(page.getByRole('switch', { name: 'Avisar al alumno' })).not.toBeChecked();
  await page.getByLabel('Buscar alumno').fill('luc');
  await expect(page.getByText('Buscando «luc»')).toBeVisible();
  await boton(page, 'Borrar búsqueda').click();
  await expect(page.getByText('Buscando')).toBeHidden();
});
