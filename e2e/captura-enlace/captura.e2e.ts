/*
 * Plays the customer's identity capture at `/id/<token>`, and the staff screens that lead to it,
 * in a browser against a fake platform. The tests reach the form by photos or by the chip of the
 * card, then compare what arrived in the platform's own record with what the screen showed. That
 * record is shared with the fake, so a test can alter it before opening the page and read it after
 * sending. Faults and holds have to be set before the action whose request they should meet.
 */
import type { Page } from '@playwright/test';

import { captura } from '../../fake-api/areas/captura';
import { RETRATO } from '../../fake-api/areas/imagen';
import { DNI_DE_CARMEN } from '../support/dniDeCarmen';
import { boton, pulsar } from '../support/locators';
import { expect, test } from '../support/test';

/**
 * Serves both as the token in the link and as the key of the record in the fake's capture state.
 */
const PERSONA = 'demo-captura-persona';

/**
 * Needed while the record is not yet accepted. Tests that set `aceptado` beforehand skip it,
 * because the page then opens directly on the reading of the card.
 */
async function aceptar(page: Page) {
  await expect(page.getByText('Hola, Carmen')).toBeVisible();
  await page.getByRole('checkbox').click();
  await pulsar(page, 'Continuar');
}

/**
 * The wait for the file chooser starts before the tap, since the event can fire during it. It is
 * awaited afterwards, as awaiting it first would block the tap that causes it.
 */
async function fotografiar(page: Page, cara: string) {
  const camara = page.waitForEvent('filechooser');
  await pulsar(page, `Hacer foto de la ${cara}`);
  const foto = { name: 'dni.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(RETRATO, 'base64') };
  await (await camara).setFiles(foto);
}

test('without an account, two photos and a corrected field lead to the office', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ device: { nfc: { supported: false } } });
  // The delay keeps the "Leyendo la foto…" message on screen long enough to be asserted.
  platform.fault({ path: /\/id\/.*\/fotos/, wait: 400 });
  await app.open(`/id/${PERSONA}`);
  await aceptar(page);
  await pulsar(page, 'Hacer las fotos');
  await fotografiar(page, 'cara delantera');
  await expect(page.getByText('Leyendo la foto…')).toBeVisible();
  await expect(page.getByText('Cara delantera leída.')).toBeVisible();
  // Remembered now, while the preview exists, so that the end of the test can ask whether its
  // memory was given back.
  const previa = await page.locator('img[src^="blob:"]').first().getAttribute('src');
  await fotografiar(page, 'cara de atrás');
  await expect(page.getByText('Cara de atrás leída.')).toBeVisible();
  await pulsar(page, 'Continuar');

  await expect(page.getByLabel('DNI o NIE')).toHaveValue('99999999R');
  await pulsar(page, 'Continuar');
  await expect(page.getByText('Faltan datos: revisa los campos marcados.')).toBeVisible();
  // Four digits pass the form's own check: the next "Continuar" marks one field, the date of
  // birth. The postal code is refused only once the data are sent.
  await page.getByLabel('Código postal').fill('2800');
  const nacimiento = page.getByLabel('Fecha de nacimiento');
  await nacimiento.fill('');
  // Seven digits leave the year unfinished: 02, 01, 198. The 0 typed later at the end completes
  // 02-01-1980, which the field holds as 1980-01-02.
  await nacimiento.pressSequentially('0201198');
  await pulsar(page, 'Continuar');
  await expect(page.getByText('Revisa este dato')).toHaveCount(1);
  await nacimiento.press('End');
  await nacimiento.press('0');
  await expect(nacimiento).toHaveValue('1980-01-02');
  await pulsar(page, 'Continuar', 'Enviar mis datos');

  await expect(page.getByText('Algún dato no es válido: revisa los campos marcados.')).toBeVisible();
  await expect(page.getByText('Revisa este dato')).toHaveCount(1);
  await page.getByLabel('Código postal').fill('28001');
  await pulsar(page, 'Continuar');
  await pulsar(page, 'Enviar mis datos');
  await expect(
    page.getByText('Tus datos han llegado a Autoescuela Faro. Los revisarán en un momento.'),
  ).toBeVisible();

  expect(platform.of(captura)[PERSONA]!.recibido).toMatchObject({
    garantia: 'ia',
    datos: {
      nif: '99999999R',
      nacimiento: '1980-01-02',
      cp: '28001',
      telefono: '600111222',
      domicilio_linea: 'AVDA DE MADRID 34',
    },
  });
  // A blob address is valid only in the page that made it, so the fetch runs there. Once revoked
  // it rejects and becomes 'deleted'; a preview still alive would give a response instead.
  expect(await page.evaluate((uri) => fetch(uri!).catch(() => 'deleted'), previa)).toBe('deleted');
});

test('the chip of the card replaces the address that the office had', async ({ app, page, platform }) => {
  const mia = platform.of(captura)[PERSONA]!;
  mia.aceptado = true;
  // The office has street and number apart, while the chip gives one line. After the read both old
  // parts must arrive as null, or the record would mix two addresses.
  mia.propuesta = { calle: 'CALLE VIEJA', numero: '7', cp: '28001', email: 'carmen@faro.test' };
  await app.prepare({ device: { nfc: { card: DNI_DE_CARMEN } } });
  await app.open(`/id/${PERSONA}`);
  await page.getByLabel('Código CAN del DNI').fill('482915');
  await pulsar(page, 'Leer el DNI');
  await expect(page.getByText('Leído del chip de tu DNI')).toBeVisible();
  await expect(page.getByLabel('Calle, número y piso')).toHaveValue('AVDA DE MADRID 34');
  await pulsar(page, 'Continuar');
  // The data reach the platform and just the answer is lost, once. The customer sees a connection
  // error, and sending the same data again must still end well.
  platform.fault({ path: /recepcion/, times: 1, drop: 'answer' });
  await pulsar(page, 'Enviar mis datos');
  await expect(page.getByText('Sin conexión. Comprueba la red e inténtalo otra vez.')).toBeVisible();
  await pulsar(page, 'Enviar mis datos');
  await expect(page.getByText('Tus datos ya están en Autoescuela Faro.')).toBeVisible();
  expect(mia.recibido).toMatchObject({
    garantia: 'chip',
    foto_chip_base64: RETRATO,
    datos: { calle: null, numero: null, domicilio_linea: 'AVDA DE MADRID 34' },
  });
});

test('a link that has served says so; one that could not be opened can be tried again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare();
  await app.open('/id/demo-captura-usada');
  await expect(page.getByText('Estos datos ya se enviaron.')).toBeVisible();
  await expect(boton(page, 'Reintentar')).toBeHidden();

  // Unlike a used link, a failed connection says nothing about the link itself, so here the retry
  // button has to appear.
  platform.reach(false);
  await app.open(`/id/${PERSONA}`);
  await expect(page.getByText('Sin conexión. Comprueba la red e inténtalo otra vez.')).toBeVisible();
  platform.reach(true);
  await pulsar(page, 'Reintentar');
  await expect(page.getByText('Hola, Carmen')).toBeVisible();
});

test('staff see the stored identities, and open a capture from its QR code only', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ as: 'oficina@kovri.test', device: { camera: { qr: 'https://otra.es/id/x' } } });
  // Up to three lost requests may go by before the list gives up, hence the long timeout on the
  // error.
  platform.fault({ path: '/mobile/identidad', times: 3, drop: 'request' });
  await app.open('/identidades');
  await expect(page.getByText('Error al cargar identidades')).toBeVisible({ timeout: 15_000 });
  await pulsar(page, 'Reintentar');
  await expect(page.getByText('3 identidades registradas')).toBeVisible();
  await expect(page.getByText('LUCÍA MARÍN SOTO')).toBeVisible();

  await app.open('/escanear-captura');
  await expect(page.getByText(/Este código no es una captura de datos/)).toBeVisible();
  // The code changes while the scanner stays open, so a refused code must not stop it from reading
  // the next one.
  await app.device('camera', { qr: `teskid://id/${PERSONA}` });
  await expect(page.getByText('Hola, Carmen')).toBeVisible();
});

test('neither an ended session nor a refused profile of this phone closes the capture of a customer', async ({
  app,
  page,
  platform,
}) => {
  const SELECT = '/mobile/auth/select-identidad';
  await app.prepare({ as: 'varios@kovri.test' });
  await app.open();
  // The refusal is kept back until `release`, by which time the customer's page is already open
  // over the staff session.
  const cambio = platform.hold('POST', SELECT, { status: 403, body: { error: 'identidad_ajena' } });
  await pulsar(page, 'Tu cuenta');
  await boton(page.getByRole('dialog'), /^Profesor/).click();
  await expect(page).toHaveURL(/\/resumen$/);
  await expect.poll(() => platform.sent('POST', SELECT)).toHaveLength(1);

  platform.fault({ path: `/id/${PERSONA}`, times: 1, answer: { status: 401 } });
  // Moves the app's router without loading the page again. A full load would discard the pending
  // profile request, and its late refusal could no longer disturb anything.
  await page.evaluate((token) => {
    history.pushState(null, '', `/id/${token}`);
    dispatchEvent(new PopStateEvent('popstate'));
  }, PERSONA);
  await expect(page.getByText('Hola, Carmen')).toBeVisible();
  // Registered before the release, otherwise the answer could pass before anyone waits for it.
  const refused = page.waitForResponse((answer) => answer.url().endsWith(SELECT));
  cambio.release();
  await refused;
  await aceptar(page);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page).toHaveURL(new RegExp(`/id/${PERSONA}$`));
});

test('neither a cancelled read nor a late photo spoils what the chip has said', async ({
  app,
  page,
  platform,
}) => {
  const mia = platform.of(captura)[PERSONA]!;
  mia.aceptado = true;
  await app.prepare();
  await app.open(`/id/${PERSONA}`);
  await page.getByLabel('Código CAN del DNI').fill('482915');
  await pulsar(page, 'Leer el DNI');
  // Marks the body if the failure text shows up even for an instant. A plain check after
  // cancelling would miss a message that came and went.
  await page.evaluate(() =>
    new MutationObserver(() => {
      if (document.body.innerText.includes('No se ha podido leer')) document.body.dataset.fallo = 'visto';
    }).observe(document.body, { childList: true, subtree: true }),
  );
  await pulsar(page, 'Cancelar');
  await pulsar(page, 'No puedo leer el chip');
  await expect(page.locator('body')).not.toHaveAttribute('data-fallo');

  // Keeps the photo's answer waiting until the chip has been read, so that the weaker source
  // arrives last.
  const silencio = platform.hold('POST', /\/id\/.*\/fotos/);
  await fotografiar(page, 'cara delantera');
  await pulsar(page, 'Volver a probar con el chip');
  await app.device('nfc', { card: DNI_DE_CARMEN });
  await page.getByLabel('Código CAN del DNI').fill('482915');
  await pulsar(page, 'Leer el DNI');
  // Leaves a blank that the late photo could be tempted to fill. The final check on `apellido2`
  // and on the 'chip' guarantee shows that it did not.
  await page.getByLabel('Segundo apellido').fill('');
  await page.getByLabel('Código postal').fill('28001');
  const leida = page.waitForEvent(
    'requestfinished',
    (una) => una.url().includes('/fotos') && una.method() === 'POST',
  );
  silencio.release();
  await leida;
  await pulsar(page, 'Continuar');
  await pulsar(page, 'Enviar mis datos');
  await expect(page.getByText('Tus datos ya están en Autoescuela Faro.')).toBeVisible();
  expect(mia.recibido).toMatchObject({
    garantia: 'chip',
    datos: { apellido2: expect.not.stringContaining('ESP') },
  });
});
