/*
 * Covers reading an identity card over a simulated NFC reader, from the access number to the
 * stored record. abrir brings the screen to the number form, leerCon types the number and starts a
 * read, and app.device changes the reader while the app runs. A card may be present from the start
 * or be presented while a read is already waiting.
 */
import type { Page } from '@playwright/test';

import { identidad } from '../../fake-api/areas/identidad';
import { RETRATO } from '../../fake-api/areas/imagen';
import type { CardOnPhone } from '../../src/shared/native-safe/nfc-manager/phone.e2e';
import { boton } from '../support/locators';
import { type App, expect, test } from '../support/test';

/**
 * Inside the card "<" separates the parts. The screen shows the address as "AVDA DE MADRID 34,
 * MADRID, MADRID", and puts the first name, which follows "<<", before the surnames.
 */
const DNI: CardOnPhone = {
  can: '482915',
  mrz: 'IDESPBAA000589199999999R<<<<<<8001014F3106028ESP<<<<<<<<<<<1ESPANOLA<ESPANOLA<<CARMEN<<<<<<',
  address: 'AVDA DE MADRID 34<MADRID<MADRID',
  photo: Buffer.concat([Buffer.from('0000000c6a5020200d0a870a', 'hex'), Buffer.alloc(9000, 7)]).toString(
    'base64',
  ),
};

/**
 * Without an nfc argument no card is there, so a read keeps waiting until a test presents one.
 */
async function abrir(app: App, page: Page, nfc: object = {}) {
  await app.prepare({ as: 'oficina@kovri.test', device: { nfc } });
  await app.open('/escanear-dni');
  await boton(page, /^Lectura NFC/).click();
}

async function leerCon(page: Page, can: string) {
  await page.getByLabel('Codigo CAN').fill(can);
  await boton(page, 'Iniciar escaneo NFC').click();
}

test('the chip of a card gives person, photo and address, up to the stored record', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, page);
  // Five digits are one short of a complete number, so the read cannot be started yet.
  await page.getByLabel('Codigo CAN').fill('48291');
  await expect(boton(page, 'Iniciar escaneo NFC')).toBeDisabled();
  await leerCon(page, DNI.can);
  await expect(page.getByText('Buscando DNI...')).toBeVisible();
  // The card is presented only after the search is on screen, so it is a waiting read that has to
  // pick it up.
  await app.device('nfc', { card: DNI });

  await expect(page.getByText('CARMEN ESPANOLA ESPANOLA')).toBeVisible();
  await expect(page.getByText('AVDA DE MADRID 34, MADRID, MADRID')).toBeVisible();
  await boton(page, 'Confirmar').click();
  await expect(page.getByRole('alertdialog', { name: '✅ Identidad registrada' })).toBeVisible();
  // The bytes in DNI.photo differ from RETRATO, so the stored photo is a converted picture and not
  // the raw content of the card.
  expect(platform.of(identidad).identidades[0]).toMatchObject({
    documento_numero: '99999999R',
    origen: 'nfc',
    foto_base64: RETRATO,
  });
});

test('after a wrong access number only the wrong digit has to be typed again', async ({ app, page }) => {
  await abrir(app, page, { card: DNI });
  await leerCon(page, '482916');
  await expect(page.getByText('GA Step 4 failed: SW=6300')).toBeVisible();
  await boton(page, 'Reintentar').click();
  // The rejected number stays in the field, so a single digit can be corrected instead of typing
  // all six.
  await expect(page.getByLabel('Codigo CAN')).toHaveValue('482916');
  await leerCon(page, DNI.can);
  await expect(page.getByText('CARMEN ESPANOLA ESPANOLA')).toBeVisible();
});

test('a read can be left while it waits, and the next one finds its card', async ({ app, page }) => {
  await abrir(app, page);
  await leerCon(page, DNI.can);
  // Cancelling leads back to the choice of methods, from which the second read is started.
  await boton(page, 'Cancelar').click();
  await boton(page, /^Lectura NFC/).click();
  await app.device('nfc', { enabled: false });
  await leerCon(page, DNI.can);
  await expect(
    page.getByText('Para leer el chip del DNI hay que encender el NFC del teléfono.'),
  ).toBeVisible();
  await expect(boton(page, 'Abrir ajustes de NFC')).toBeVisible();

  await app.device('nfc', { enabled: true });
  await boton(page, 'Reintentar').click();
  // The number is still filled in after the retry, so the read starts without leerCon.
  await boton(page, 'Iniciar escaneo NFC').click();
  // One part of this card answers with a refusal, and the read must still deliver the person.
  await app.device('nfc', { card: { ...DNI, refused: { 2: '6982' } } });
  await expect(page.getByText('CARMEN ESPANOLA ESPANOLA')).toBeVisible();
});
