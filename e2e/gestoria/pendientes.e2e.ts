/*
 * Completes procedures that already exist, entered through links that may name the pending steps.
 * The platform's list of steps decides what the capture asks for; the link's own list serves when
 * the platform cannot be read. Tests change the fake card, the network or the platform's records
 * between steps, then compare the saved page with the PATCH and upload requests. Procedure 57
 * leads through chip, vehicle and contract, while 58 is shaped by each test.
 */
import type { Page } from '@playwright/test';

import { tramites } from '../../fake-api/areas/tramites';
import { ok, refuse } from '../../fake-api/http';
import { boton, OFICINA } from '../gestion/pasos';
import { DNI_DE_CARMEN as DNI } from '../support/dniDeCarmen';
import { expect, test } from '../support/test';
import { campo, DOCUMENTOS, ESCANER, escanear, subidas, TRAMITES } from './pasos';

const TRAMITE = `${TRAMITES}/:id`;

/**
 * Call it before the action that sets the lookup off and await it afterwards; a response that came
 * earlier would not be seen.
 */
const respuestaGeocode = (page: Page) =>
  page.waitForResponse((una) => una.url().endsWith('/geocode') && una.request().method() === 'POST');

async function escanearContrato(page: Page) {
  await boton(page, /^Escanear contrato en papel/).click();
  await escanear(page, 'Contrato en papel');
}

test('a link leads through chip, vehicle and paper contract, and the saved page admits what did not go', async ({
  app,
  page,
  platform,
}) => {
  // A small screen, so the toBeInViewport checks below show that the reading errors are seen
  // without scrolling.
  await page.setViewportSize({ width: 320, height: 568 });
  await app.prepare({ ...OFICINA, device: { ...ESCANER, nfc: {} } });
  // The link names factura_venta, yet the steps that follow are chip, vehicle and contract: with
  // coverage, the platform's list wins over the link's.
  await app.open('/gestoria/tramite/57/captura?pasos=factura_venta');
  await expect(page.getByText('• Liquidar el ITP')).toBeVisible();
  // Five digits keep the button locked and the sixth frees it. 482916 is well formed but not this
  // card's code, so the reading fails with SW=6300 once a card is present.
  await campo(page, 'Código CAN del DNI').fill('48291');
  await expect(boton(page, 'Leer DNI por NFC')).toBeDisabled();
  await campo(page, 'Código CAN del DNI').fill('482916');
  await boton(page, 'Leer DNI por NFC').click();
  await expect(page.getByText('Buscando el DNI…')).toBeVisible();
  await boton(page, 'Cancelar').click();
  await expect(boton(page, 'Saltar')).toBeVisible();
  await app.device('nfc', { card: DNI });
  await boton(page, 'Reintentar lectura').click();
  await expect(page.getByText('SW=6300')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('No se ha podido leer el chip.')).toBeInViewport({ ratio: 1 });
  // After a failed reading the way on is the photo, and the plain skip that was offered after
  // cancelling is gone.
  await expect(boton(page, 'Continuar con foto')).toBeVisible();
  await expect(boton(page, 'Saltar')).toBeHidden();

  // The platform refuses to record the scan, and the reading must still be usable. The log below
  // shows that it was asked once, with nfc as the origin.
  platform.fault({ path: '/mobile/identidad/scan', answer: refuse(403, 'sin_permiso') });
  await campo(page, 'Código CAN del DNI').fill(DNI.can);
  const codigoPostal = respuestaGeocode(page);
  await boton(page, 'Reintentar lectura').click();
  await expect(page.getByText('CARMEN ESPANOLA ESPANOLA')).toBeVisible();
  // The postcode comes from a separate request. Using the data before it has finished could leave
  // cp out of the PATCH checked below.
  await (await codigoPostal).finished();
  await boton(page, 'Usar estos datos').click();

  await campo(page, 'Número de bastidor').fill('VF1RJA00X67123456');
  await campo(page, 'Kilómetros').fill('81200');
  await boton(page, 'Continuar').click();
  await expect(page.getByText('La oficina ha marcado este contrato como firmado en papel')).toBeVisible();
  await expect(boton(page, /^Enviar firma por WhatsApp/)).toBeHidden();
  await escanearContrato(page);
  await boton(page, 'GUARDAR TRÁMITE').click();

  await expect(
    page.getByText('Trámite #57 creado con su gestión de cobro. Quedan pasos pendientes en el checklist.'),
  ).toBeVisible();
  // The chassis number and kilometres were entered, but the PATCH below carries neither, so the
  // page has to list them as not saved.
  await expect(
    page.getByText('Estos datos no se han guardado en el trámite. Añádelos en la web:'),
  ).toBeVisible();
  await expect(
    page.getByText('Nº de bastidor (VIN): VF1RJA00X67123456 Kilómetros: 81200', { exact: true }),
  ).toBeVisible();
  await expect(page.getByText('Datos del vehículo')).toBeVisible();
  // The procedure exists already, so its data go out as a PATCH and no creation may appear.
  expect(platform.sent('POST', TRAMITES)).toEqual([]);
  expect(platform.sent('POST', '/mobile/identidad/scan').map(({ body }) => body.origen)).toEqual(['nfc']);
  expect(platform.sent('PATCH', TRAMITE).map(({ body }) => body)).toEqual([
    {
      comprador: {
        nombre: 'CARMEN',
        apellidos: 'ESPANOLA ESPANOLA',
        dni: '99999999R',
        datos_chip: expect.objectContaining({ nif: '99999999R', nacimiento: '1980-01-01', cp: '28001' }),
      },
      vendedor: {},
    },
  ]);
  expect(subidas(platform)).toEqual(['contrato', 'contrato', 'contrato']);
});

test('a postcode that comes after another card was read is not given to its holder', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: { nfc: { card: DNI } } });
  await app.open('/gestoria/tramite/57/captura');
  // Keeps the first card's postcode back until a second card has been read.
  const linea = platform.hold('POST', '/mobile/geocode', ok({ codigoPostal: '28001' }));
  await campo(page, 'Código CAN del DNI').fill(DNI.can);
  await boton(page, 'Leer DNI por NFC').click();
  await expect(page.getByText('DNI 99999999R')).toBeVisible();

  // The second card has another number and no address, so a cp in its data could come only from
  // the first card's late answer.
  await app.device('nfc', { card: { can: DNI.can, mrz: DNI.mrz.replace('99999999R', '12345678Z') } });
  await boton(page, 'Repetir lectura').click();
  await expect(page.getByText('DNI 12345678Z')).toBeVisible();
  const respuesta = respuestaGeocode(page);
  linea.release();
  // Lets the late answer arrive in full before the data are used; otherwise the missing cp would
  // prove nothing.
  await (await respuesta).finished();
  await boton(page, 'Usar estos datos').click();
  await boton(page, /resumen/i).click();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(page.getByText('Trámite guardado')).toBeVisible();
  const [enviado] = platform.sent('PATCH', TRAMITE);
  expect(enviado!.body).toHaveProperty('comprador.datos_chip.nif', '12345678Z');
  expect(enviado!.body).not.toHaveProperty('comprador.datos_chip.cp');
});

test('a chip step that finds no NFC leads on', async ({ app, page }) => {
  await app.prepare({ ...OFICINA, device: { nfc: {} } });
  await app.open('/gestoria/tramite/57/captura');
  // Skipping first allows a return to the chip step after the device has lost NFC, so the step has
  // to cope with that on reopening.
  await boton(page, 'Saltar').click();
  await app.device('nfc', { supported: false });
  await boton(page, 'Paso anterior').click();
  await expect(page.getByText('NFC no disponible')).toBeVisible();
  await boton(page, 'Continuar con foto').click();
  await expect(campo(page, 'Número de bastidor')).toBeVisible();
});

test('without coverage the link’s own steps serve, and a file that could not be read is not called complete', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: ESCANER });
  // 5.7 is a number but not a whole one, so it is rejected as an id.
  await app.open('/gestoria/tramite/5.7/captura');
  await expect(page.getByText('Trámite no válido')).toBeVisible();

  platform.fault({ method: 'GET', path: TRAMITE, drop: 'request' });
  // The list decodes to a comma and a space, which names no step. With the platform out of reach
  // too, there is nothing to go by, so the page shows an error with a retry.
  await app.open('/gestoria/tramite/58/captura?pasos=,%20');
  await expect(page.getByText('No se pudo cargar el trámite. Comprueba la conexión.')).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Desde el móvil no falta nada en el trámite #58.')).toBeVisible();
  await expect(page.getByText('• Pagar la tasa de la DGT')).toBeVisible();

  platform.reach(false);
  // The entry after the comma begins with a space and still counts. The contract is the one step
  // captured here, and the summary makes it "Paso 1 de 2".
  await app.open('/gestoria/tramite/57/captura?pasos=itp,%20contrato');
  await expect(page.getByText('Paso 1 de 2')).toBeVisible();
  await expect(boton(page, /^Enviar firma por WhatsApp/)).toBeVisible();
  await escanearContrato(page);
  // The save goes through but the procedure cannot be read afterwards. The exact text below
  // therefore ends without "Expediente completo."
  platform.fault({ method: 'GET', path: TRAMITE, drop: 'request' });
  await app.restoreNetwork();
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(page.getByText('Trámite #57 creado con su gestión de cobro.', { exact: true })).toBeVisible();
  await boton(page, 'Volver a gestoría').click();
  await expect(page).toHaveURL(/\/gestoria$/);
});

test('a save that broke off is finished from the link, though the platform misses no step any more', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: ESCANER });
  // One refused read makes the capture take its contract step from the link.
  platform.fault({ method: 'GET', path: TRAMITE, times: 1, answer: refuse(503, 'no_disponible') });
  await app.open('/gestoria/tramite/58/captura?pasos=contrato');
  await escanearContrato(page);
  // The first upload fails, which breaks the save off with the scanned pages still to send.
  platform.fault({ path: DOCUMENTOS, times: 1, answer: refuse(500, 'Almacén no disponible') });
  await boton(page, 'GUARDAR TRÁMITE').click();
  await expect(page.getByText('Almacén no disponible')).toBeVisible();

  // Opened again without pasos, the link must bring back the unfinished save instead of saying
  // that nothing is missing.
  await app.open('/gestoria/tramite/58/captura');
  await boton(page, /^Reintentar/).click();
  await expect(
    page.getByText('Trámite #58 creado con su gestión de cobro. Expediente completo.'),
  ).toBeVisible();
  // The failed upload is not listed, because subidas counts uploads answered with 200: three
  // pages, each taken once.
  expect(subidas(platform)).toEqual(['contrato', 'contrato', 'contrato']);
});

test('a link that was only looked at shows what the procedure lacks by now', async ({
  app,
  page,
  platform,
}) => {
  const tramite = platform.of(tramites).find(({ id }) => id === 58)!;
  tramite.pasos = ['contrato'];
  await app.prepare(OFICINA);
  await app.open('/gestoria/tramite/58/captura');
  await expect(page.getByText('Contrato de compraventa')).toBeVisible();
  // Looking at the summary enters nothing, so there is no work to keep when the link is opened
  // again.
  await boton(page, 'Resumen').click();

  // The pending step changes on the platform between two visits. The second must show the new
  // step, not the contract remembered from the first; one step and the summary make two.
  tramite.pasos = ['padron_comprador'];
  await app.open('/gestoria/tramite/58/captura');
  await expect(page.getByRole('heading', { name: 'Padrón del comprador' })).toBeVisible();
  await expect(page.getByText('Paso 1 de 2')).toBeVisible();
});
