/*
 * Journeys of students who register themselves, by e-mail or Google, and then identify themselves
 * by photo, chip or typing until the account is under review. Refusals are placed on the way, and
 * each must be told in a dialog and leave the student able to go on. At the end the posted
 * registration shows which source and data won, and in the photo and chip journeys the posted
 * faces are checked too.
 */
import type { Page } from '@playwright/test';

import { aula } from '../../fake-api/areas/aula';
import { identidad } from '../../fake-api/areas/identidad';
import { ALUMNA } from '../support/alumna';
import { DNI_DE_CARMEN } from '../support/dniDeCarmen';
import { expect, test } from '../support/test';
import { boton, carasEnviadas, dialogo, ESCANER, pulsar, responder } from './pasos';

const DATOS = '/mobile/aula/registro-datos';
const { edition } = ALUMNA;

/**
 * Only a visible Email field is taken, because a hidden second one would make the locator
 * ambiguous and the fill fail.
 */
async function crearCuenta(page: Page, email: string, password: string) {
  await page.getByLabel('Email').filter({ visible: true }).fill(email);
  await page.getByPlaceholder('Mínimo 8 caracteres').fill(password);
  await pulsar(page, 'Crear cuenta');
}

/**
 * Closes the dialog as well, so that the next step finds the page free.
 */
async function rechazo(page: Page, titulo: string, texto: string) {
  await expect(dialogo(page, titulo)).toContainText(texto);
  await responder(page, titulo, 'Aceptar');
}

test('from the login screen to the review by photo, past a taken e-mail and a failed submission', async ({
  app,
  page,
  platform,
}) => {
  platform.of(identidad).extracted!.documento_numero = 'Y1234567X';
  await app.prepare({ edition, device: { ...ESCANER, nfc: { supported: false } } });
  await app.open();
  await pulsar(page, 'Crear cuenta / Soy nuevo alumno');
  await expect(page.getByText('Crea tu cuenta')).toBeVisible();
  // Seven characters, one short of the minimum. The later attempt has eight, and its e-mail is
  // accepted with spaces around it.
  await crearCuenta(page, 'carmen@correo.test', '1234567');
  await rechazo(page, 'Datos incompletos', 'al menos 8 caracteres');
  await crearCuenta(page, 'alumna@kovri.test', '12345678');
  await rechazo(page, 'No se pudo crear la cuenta', 'Ese email ya está registrado');
  await crearCuenta(page, ' carmen@correo.test ', '12345678');
  await expect(page.getByText('NFC no disponible')).toBeVisible();

  // The reading is held so that a name can be typed before it arrives. The data read must then
  // fill the other fields and leave the typed one alone: MAMEN is what gets sent.
  const lectura = platform.hold('POST', '/identidad/extract');
  await pulsar(page, 'Sin NFC (foto del documento)');
  await page.getByLabel('Nombre', { exact: true }).fill('Mamen');
  lectura.release();
  await expect(page.getByLabel('Codigo postal')).toHaveValue('28001');
  platform.fault({ path: DATOS, times: 1, answer: { status: 500, body: { error: 'internal' } } });
  await pulsar(page, 'Confirmar y enviar');
  await rechazo(page, 'No se pudo completar el registro', 'por un error del servidor');
  await pulsar(page, 'Confirmar y enviar');

  await expect(page.getByText('Cuenta en revisión')).toBeVisible();
  // The second submission, as the first was answered with 500. Names are sent in capitals.
  expect(platform.sent('POST', DATOS)[1]!.body).toMatchObject({
    origen: 'ocr',
    documento: { tipo: 'NIE', nombre: 'MAMEN', apellido1: 'ESPAÑOLA', codigoPostal: '28001' },
  });
  // Two faces in all, although the registration was submitted twice: the second attempt does not
  // upload them again.
  expect(carasEnviadas(platform)).toEqual(['Y1234567X anverso NIE', 'Y1234567X reverso NIE']);
});

// The photos count only if they show the same document as the chip. With 99999999R both faces are
// sent, and with Y1234567X none.
for (const [fotografiado, caras] of [
  ['99999999R', 2],
  ['Y1234567X', 0],
] as const)
  test(`by Google and the chip, after photos of ${fotografiado}`, async ({ app, page, platform }) => {
    platform.of(identidad).extracted!.documento_numero = fotografiado;
    const result = { status: 'done', user: { idToken: 'google:carmen@correo.test' } };
    const device = { ...ESCANER, nfc: { card: DNI_DE_CARMEN }, 'google-sign-in': { result } };
    await app.prepare({ edition, device });
    await app.open('/registro');
    await pulsar(page, 'Continuar con Google', 'Sin NFC (foto del documento)');
    await expect(page.getByLabel('Numero')).toHaveValue(fotografiado);
    // Cancelling leaves the form but must not by itself lose the photos, or the first case could
    // not end with two faces.
    await pulsar(page, 'Cancelar', 'Escanear DNI por NFC');
    // This CAN is refused, and Reintentar has to lead back to the field for another try.
    await page.getByLabel('CAN', { exact: true }).fill('000001');
    await pulsar(page, 'Aceptar', 'Reintentar');
    await page.getByLabel('CAN', { exact: true }).fill('482915');
    await pulsar(page, 'Aceptar', 'Confirmar y enviar');
    await expect(page.getByText('Cuenta en revisión')).toBeVisible();
    expect(platform.sent('POST', DATOS)).toMatchObject([{ body: { origen: 'nfc' } }]);
    expect(carasEnviadas(platform)).toHaveLength(caras);
  });

test("Google's errors are told, and the account can be tried again", async ({ app, page, platform }) => {
  await app.prepare({ edition, device: { 'google-sign-in': { result: { status: 'busy' } } } });
  await app.open('/registro');
  await pulsar(page, 'Continuar con Google');
  await rechazo(page, 'Error con Google', 'Sign in already in progress');

  // The simulated device changes under the open page, so the next tap is a new attempt without a
  // reload.
  await app.device('google-sign-in', {
    result: { status: 'done', user: { idToken: 'google:c@correo.test' } },
  });
  const body = { error: 'credenciales_incorrectas', message: 'Cuenta bloqueada.' };
  // A 401 usually speaks of a lost session, but here it refuses the new account. The message in
  // the body must reach the dialog, and the button must work again.
  platform.fault({ path: '/mobile/auth/register', times: 1, answer: { status: 401, body } });
  await pulsar(page, 'Continuar con Google');
  await rechazo(page, 'No se pudo crear la cuenta', 'Cuenta bloqueada.');
  await pulsar(page, 'Continuar con Google');
  await expect(page.getByText('Escanea tu DNI para rellenar tus datos')).toBeVisible();

  // The form holds the way back, but nobody who signs out.
  await pulsar(page, 'Sin NFC (foto del documento)', 'Omitir');
  await page.getByLabel('Nombre', { exact: true }).fill('Carmen');
  await pulsar(page, 'Tu cuenta', 'Cerrar sesión');
  await expect(boton(page, 'Iniciar sesión')).toBeVisible();
});

test('a refused student sends again, and the old refusal does not come back', async ({
  app,
  page,
  platform,
}) => {
  // The refusal is put in place before the app opens, so the student starts from the refused
  // state.
  Object.assign(platform.of(aula).alumnos.get(1)!.acceso!, { estado: 'rechazada', motivo: 'Foto borrosa.' });
  await app.prepare(ALUMNA);
  await app.open();
  await pulsar(page, 'Volver a enviar', 'Sin NFC (foto del documento)', 'Omitir');
  await page.getByLabel('Nombre', { exact: true }).fill('Lucía');
  await page.getByLabel('Apellido 1').fill('Marín');
  // Listening starts before the click. Waiting for this answer before looking at the address gives
  // an outdated refusal the chance to show itself.
  const acceso = page.waitForResponse(/aula\/acceso/);
  await pulsar(page, 'Confirmar y enviar');
  await acceso;
  await expect(page).toHaveURL(/cuenta-pendiente\?estado=pendiente$/);
  await expect(page.getByText('Cuenta en revisión')).toBeVisible();
  // toEqual admits no further keys, so fields left blank are absent from the body instead of being
  // sent empty.
  expect(platform.sent('POST', DATOS)[0]!.body).toEqual({
    documento: { tipo: 'DNI', nombre: 'LUCÍA', apellido1: 'MARÍN' },
    origen: 'manual',
  });
});
