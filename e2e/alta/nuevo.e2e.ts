import type { Page } from '@playwright/test';

import { identidad } from '../../fake-api/areas/identidad';
import { RETRATO } from '../../fake-api/areas/imagen';
import { DNI_DE_CARMEN } from '../support/dniDeCarmen';
import { type App, expect, test } from '../support/test';
import { ADJUNTOS, boton, carasEnviadas, ESCANER, pulsar, responder } from './pasos';

const CONTACTOS = '/mobile/contactos';
const IDENTIDAD = '/mobile/identidad/scan';

async function abrir(app: App, device = {}) {
  await app.prepare({ as: 'oficina@kovri.test', device });
  const centros = app.page.waitForResponse(/centros\?servicio=autoescuela/);
  await app.open('/alumno/nuevo');
  await centros;
}

async function elegirCentro(page: Page, name = 'Faro Centro') {
  await page.getByRole('radio', { name }).click();
  await pulsar(page, 'SIGUIENTE');
}

async function guardar(page: Page, movil: string) {
  await pulsar(page, 'Siguiente');
  await page.getByLabel('Móvil *').fill(movil);
  await pulsar(page, 'GUARDAR');
}

/** With a scanner that is cancelled, to the dialog of Lucía's duplicate. */
async function teclearDuplicado(app: App, numero: string) {
  const { page } = app;
  await abrir(app, { 'document-scanner': { status: 'cancelled' } });
  await pulsar(page, 'Foto del DNI');
  await elegirCentro(page);
  await page.getByLabel('Numero').fill(numero);
  await page.getByLabel('Nombre', { exact: true }).fill('Lucía');
  await page.getByLabel('Apellido 1').fill('Marín');
  await guardar(page, '612345678');
  await expect(page.getByText('12345678Z · 612345678')).toBeVisible();
}

test('by the chip, in the last centre, with portrait, identity and faces', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, { ...ESCANER, nfc: { card: DNI_DE_CARMEN } });
  await pulsar(page, 'Foto del DNI');
  await elegirCentro(page, 'Faro Norte');
  await pulsar(page, 'Cancelar');
  await expect(page.getByRole('radio')).toHaveText([/Faro Norte · la última/, /Faro Centro/]);
  await page.reload();

  await pulsar(page, 'Escanear DNI por NFC');
  await page.getByLabel('CAN', { exact: true }).fill('48291A');
  await expect(boton(page, 'ACEPTAR')).toBeDisabled();
  await page.getByLabel('CAN', { exact: true }).fill('482915');
  await pulsar(page, 'ACEPTAR', 'SIGUIENTE');
  await expect(page.getByLabel('Codigo postal')).toHaveValue('28001');
  const envio = platform.hold('POST', IDENTIDAD);
  platform.fault({ method: 'POST', path: ADJUNTOS, times: 1, answer: { status: 403 } });
  await guardar(page, '699000111');
  await expect.poll(() => platform.sent('POST', '/mobile/contactos/foto')).toHaveLength(1);
  await expect(boton(page, 'GUARDAR')).toHaveAttribute('aria-busy', 'true');
  envio.release();
  await responder(page, 'Fotos del documento', 'Reintentar');
  await expect(page.getByText('Alumno creado')).toBeVisible();

  expect(platform.sent('POST', CONTACTOS)).toMatchObject([
    { body: { dni_nie: '99999999R', id_centro: 13, fecha_nacimiento: '1980-01-01', force: false } },
  ]);
  expect(platform.sent('POST', IDENTIDAD)).toMatchObject([{ body: { origen: 'nfc' } }]);
  expect(carasEnviadas(platform)).toEqual(
    ['anverso', 'reverso', 'anverso'].map((cara) => `99999999R ${cara} DNI`),
  );
  await pulsar(page, 'Ver ficha');
  await expect(page).toHaveURL(/\/contacto\/601$/);
});

test('by the QR, which takes nothing of the document photographed before it', async ({
  app,
  page,
  platform,
}) => {
  platform.of(identidad).extracted!.documento_numero = 'Y1234567X';
  platform.of(identidad).photosWithoutQr = 0;
  const { midni } = platform.of(identidad);
  midni.documento = { ...midni.documento, fotoBase64: RETRATO };
  platform.fault({ path: '/mobile/centros', answer: { status: 403 } });
  await abrir(app, ESCANER);
  await pulsar(page, 'Foto del DNI');
  await expect(page.getByLabel('Numero')).toHaveValue('Y1234567X');
  await pulsar(page, 'Cancelar', 'Escanear QR (DNI digital)');
  await expect(page.getByLabel('Numero')).toHaveValue('99999999R', { timeout: 15_000 });
  await guardar(page, '699000111');
  await expect(page.getByText('Alumno creado')).toBeVisible();
  expect(platform.sent('POST', IDENTIDAD)).toMatchObject([{ body: { origen: 'qr_midni' } }]);
  expect(platform.sent('POST', '/mobile/contactos/foto')).toHaveLength(1);
  expect(carasEnviadas(platform)).toEqual([]);
});

test('by photo without coverage: queued once, and the photos are not lost in silence', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, ESCANER);
  await pulsar(page, 'Foto del DNI');
  await elegirCentro(page);
  await expect(page.getByLabel('Codigo postal')).toHaveValue('28001');
  await app.cutNetwork();
  await guardar(page, '699000111');
  await expect(page.getByText(/haya conexión\. Las fotos del documento no se han guardado/)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page).toHaveURL(/\/inicio$/);
  await app.restoreNetwork();
  await expect
    .poll(() => platform.sent('POST', '/mobile/contactos/sync'), { timeout: 15_000 })
    .toMatchObject([{ body: { contacts: [{ dni_nie: '99999999R' }] } }]);
  expect(carasEnviadas(platform)).toEqual([]);
});

test('one tap back throws away no person; a creation answered after the screen was left still gets its faces', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, ESCANER);
  await pulsar(page, 'Foto del DNI');
  await elegirCentro(page);
  await expect(page.getByLabel('Numero')).toHaveValue('99999999R');
  await page.getByLabel('Volver').click();
  await responder(page, 'Salir sin guardar', 'Seguir aquí');
  await expect(page.getByLabel('Numero')).toHaveValue('99999999R');
  const creacion = platform.hold('POST', CONTACTOS);
  await guardar(page, '699000111');
  await page.getByLabel('Volver').click();
  await responder(page, 'Salir sin guardar', 'Salir');
  await expect(page).toHaveURL(/\/inicio$/);
  creacion.release();
  await expect
    .poll(() => carasEnviadas(platform))
    .toEqual(['99999999R anverso DNI', '99999999R reverso DNI']);
});

test('a duplicate with another number is reviewed; a failed write leaves the review open', async ({
  app,
  page,
  platform,
}) => {
  await teclearDuplicado(app, 'Y1234567X');
  await pulsar(page, 'Actualizar con lo escaneado');
  await expect(page.getByText(/^Documento12345678Z.*Y1234567X$/)).toBeVisible();
  expect(platform.sent('PATCH', `${CONTACTOS}/501`)).toEqual([]);
  platform.fault({ method: 'PATCH', path: `${CONTACTOS}/501`, times: 1, answer: { status: 403 } });
  await pulsar(page, 'Confirmar actualización');
  await expect(page.getByText('No se pudo actualizar el contacto.')).toBeVisible();
  await pulsar(page, 'Aceptar', 'Confirmar actualización');
  await expect(page.getByText('Contacto actualizado')).toBeVisible();
  expect(platform.sent('POST', IDENTIDAD)).toMatchObject([
    { body: { origen: 'manual', documento: { tipo: 'NIE' } } },
  ]);

  await app.device('document-scanner', ESCANER['document-scanner']);
  await pulsar(page, 'Fotografiar documento');
  await expect(page.getByText('Documento adjuntado')).toBeVisible();
  expect(carasEnviadas(platform)).toEqual(['Y1234567X anverso NIE', 'Y1234567X reverso NIE']);
});

test('a duplicate without changes is written at once, and its notices follow what was stored', async ({
  app,
  page,
  platform,
}) => {
  await teclearDuplicado(app, '12345678Z');
  platform.fault({ method: 'PATCH', path: `${CONTACTOS}/501`, times: 1, answer: { status: 500 } });
  await pulsar(page, 'Actualizar con lo escaneado');
  await expect(page.getByText('No se pudo actualizar el contacto.')).toBeVisible();
  await pulsar(page, 'Aceptar', 'GUARDAR', 'Actualizar con lo escaneado');
  await expect(page.getByText('Datos ya actualizados')).toBeVisible();

  await app.device('document-scanner', { status: 'unavailable' });
  await pulsar(page, 'Fotografiar documento', 'Omitir');
  await expect(page.getByText('Alumno dado de alta')).toBeVisible();
  await expect(page.getByText('Los datos se han guardado correctamente.')).toBeVisible();

  await page.keyboard.press('Escape');
  await pulsar(page, 'GUARDAR', 'Actualizar con lo escaneado', 'Fotografiar documento', 'Hacer la foto');
  await expect(page.getByLabel('Anverso: hecho')).toBeVisible();
  await pulsar(page, 'Omitir');
  await expect(page.getByText('Datos, identidad y documento guardados.')).toBeVisible();
});

test('without centres the step is skipped, and a duplicate can be created all the same', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: '/mobile/centros', answer: { status: 403 } });
  await abrir(app, ESCANER);
  await pulsar(page, 'Foto del DNI');
  await expect(page.getByLabel('Numero')).toHaveValue('99999999R');
  await guardar(page, '612345678');
  await pulsar(page, 'Crear de todos modos');
  await expect(page.getByText('Alumno creado')).toBeVisible();
  const { body } = platform.sent('POST', CONTACTOS)[1]!;
  expect(body).toMatchObject({ force: true, franquicia_id: 3 });
  expect(body).not.toHaveProperty('id_centro');
  expect(carasEnviadas(platform)).toHaveLength(2);
  expect(platform.sent('POST', '/mobile/contactos/foto')).toEqual([]);
});
