/*
 * Takes fuel tickets from photo to saved record, on the vehicles tab and on the vehicle's own
 * record, and then corrects one already saved. The recurring danger is a slow reading that arrives
 * when its form is gone. For that, `retener` holds back the first answer and returns a function
 * that lets it through, while later photos are read by the platform as usual. What was really
 * saved is checked in the requests that the platform received.
 */
import type { Page } from '@playwright/test';

import { expect, test } from '../support/test';
import { API, boton, campo, conFoto, partes, PROFESOR, retener, toast } from './pasos';

const EXTRAER = `${API}/tickets/extraer`;
/**
 * Neither value occurs in the platform's own reading (58.4, Estación La Ronda), so a late answer
 * that slipped into a form would show at once.
 */
const TARDIA = { es_ticket_valido: true, importe: 99, gasolinera: 'De otro ticket' };

async function fotoDeTicket(page: Page, accion: string) {
  await boton(page, accion).click();
  // The wait is set up before the photo is taken, or a quick request could pass unnoticed. On
  // return the reading is under way, though not necessarily answered.
  await Promise.all([page.waitForRequest(`**${EXTRAER}`), conFoto(page, 'Cámara')]);
}

test('on the tab a ticket is read, corrected and saved; the reading of an earlier photo fills nothing', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  const llega = await retener(page, EXTRAER, TARDIA);
  await fotoDeTicket(page, 'Adjuntar ticket de gasolina');
  await expect(boton(page, 'Leyendo ticket…')).toBeDisabled();
  await campo(page, 'Km en el repostaje').fill('84600');
  await boton(page, 'Cerrar').click();

  // Those km are of this vehicle.
  await boton(page, 'Vehículo siguiente').click();
  await fotoDeTicket(page, 'Adjuntar ticket de gasolina');
  await expect(campo(page, 'Importe (€) *')).toHaveValue('58.4');
  // The 84600 typed for the first vehicle must not turn up here. It is kept, though: back on that
  // vehicle it is sent as `km=84600` without being typed again.
  await expect(campo(page, 'Km en el repostaje')).toHaveValue('');
  await boton(page, 'Cerrar').click();
  await boton(page, 'Vehículo anterior').click();

  await fotoDeTicket(page, 'Adjuntar ticket de gasolina');
  await expect(toast(page)).toContainText('Datos extraídos del ticket, revísalos');
  await expect(campo(page, 'Importe (€) *')).toHaveValue('58.4');
  // The held reading arrives when a newer one has already filled the form. The amount sent below
  // is still 58.4 and not 99.
  await llega();
  await campo(page, 'Litros').fill('40,5');
  // Two quick taps, yet the list below holds a single upload. The litres typed as 40,5 travel as
  // 40.5.
  await boton(page, 'Guardar ticket').dblclick();
  await expect(toast(page)).toContainText('Ticket subido correctamente');
  expect(platform.sent('POST', `${API}/301/tickets`).map(partes)).toEqual([
    [
      'file=ticket_301.jpg',
      'importe=58.4',
      'fecha=2026-03-10',
      'hora=09:42',
      'litros=40.5',
      'km=84600',
      'gasolinera=Estación La Ronda',
    ],
  ]);
  await expect(boton(page, 'Último repostaje: 58,40 €. Abre la ficha')).toBeVisible();
  await expect(page.getByText('6,5 L/100 km')).toBeVisible();

  // The next one cannot be read, and is typed into an empty form.
  platform.fault({ path: EXTRAER, drop: 'request' });
  await fotoDeTicket(page, 'Adjuntar ticket de gasolina');
  // A new ticket needs an amount above zero, whereas the correction of a saved one accepts 0, as
  // the last test shows.
  await campo(page, 'Importe (€) *').fill('0');
  await boton(page, 'Guardar ticket').click();
  await expect(toast(page)).toContainText('Introduce un importe válido');
  await campo(page, 'Importe (€) *').fill('45,5');
  await campo(page, 'Fecha').fill('ayer');
  await boton(page, 'Guardar ticket').click();
  await expect(toast(page)).toContainText('La fecha no es válida');
  // A lone space counts as no date: the ticket is accepted and `fecha` is left out of the upload,
  // like the other empty fields.
  await campo(page, 'Fecha').fill(' ');
  await boton(page, 'Guardar ticket').click();
  await expect(boton(page, 'Último repostaje: 45,50 €. Abre la ficha')).toBeVisible();
  expect(partes(platform.sent('POST', `${API}/301/tickets`).at(-1))).toEqual([
    'file=ticket_301.jpg',
    'importe=45.5',
  ]);
});

test('on the record a ticket is saved while it is read, and that reading does not fill the next one', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/303');
  const llega = await retener(page, EXTRAER, TARDIA);
  await fotoDeTicket(page, 'Subir ticket');
  await expect(page.getByText('Leyendo el ticket…')).toBeVisible();
  await campo(page, 'Importe (€) *').fill('18');
  await boton(page, 'Guardar ticket').click();
  await expect(page.getByText('18,00 €')).toBeVisible();
  // The ticket of 18 € is already saved, so this reading has no form left to fill.
  await llega();

  // The answer carries an amount and a station although it says that this is no ticket. The empty
  // station below shows that the flag decides, not the presence of data.
  platform.fault({
    path: EXTRAER,
    times: 1,
    answer: { status: 200, body: { ...TARDIA, es_ticket_valido: false } },
  });
  await fotoDeTicket(page, 'Subir ticket');
  await expect(toast(page)).toContainText('La foto no parece un ticket de gasolina; rellena a mano');
  await expect(campo(page, 'Gasolinera')).toHaveValue('');
  await boton(page, 'Cerrar').click();
  await fotoDeTicket(page, 'Subir ticket');
  // This form writes the amount with a comma, the one on the tab with a point.
  await expect(campo(page, 'Importe (€) *')).toHaveValue('58,4');
});

test('a recorded ticket is shown with its photo and corrected', async ({ app, page, platform }) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculo/301?seccion=itv');
  await expect(page.getByText('ITV Polígono Sur · 59.870 km · Vence 29/3/2026')).toBeInViewport({ ratio: 1 });
  // Only the first request for the image is refused, so the retry gets the photo.
  platform.fault({ path: `${API}/301/tickets/3/imagen`, times: 1, answer: { status: 401 } });
  await page.getByText('59,17 €').click();
  await boton(page, 'Reintentar').click();
  await expect(page.getByRole('img', { name: 'Foto del ticket' })).toBeVisible();
  await boton(page, 'Corregir datos').click();
  await expect(campo(page, 'Litros')).toHaveValue('38,2');
  // Escape puts away the correction alone: the ticket behind it stays open, and its button can be
  // tapped again.
  await page.keyboard.press('Escape');
  await boton(page, 'Corregir datos').click();
  await campo(page, 'Importe (€) *').fill('0');
  await campo(page, 'Gasolinera').fill('');
  await boton(page, 'Guardar corrección').click();
  await expect(toast(page)).toContainText('Ticket corregido');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByText('0,00 €', { exact: true })).toBeVisible();
  // Untouched fields are sent along too. Litres shown as 38,2 go back to 38.2, an emptied station
  // becomes null, and the amount 0 is kept as a number instead of being taken for a blank.
  expect(platform.sent('PATCH', `${API}/301/tickets/3`).map(({ body }) => body)).toEqual([
    { fecha: '2026-03-07', hora: '13:31', importe: 0, litros: '38.2', km: '84020', gasolinera: null },
  ]);

  await page.getByText('60,41 €').click();
  await expect(page.getByText('Sin foto del ticket')).toBeVisible();
});
