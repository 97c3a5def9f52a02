/*
 * Records odometer figures for vehicle 301, by hand or as an audit from a photo. Every test begins
 * with the sheet open, and the platform's 84.210 km is the figure that entries are measured
 * against. The platform may refuse a lower figure until it is forced, and an audit goes twice to
 * the same address, once to read the photo and once to record. Late answers are tried both with
 * the sheet open and after it was closed.
 */
import { expect, test } from '../support/test';
import { API, boton, campo, conFoto, PROFESOR, retener, teclearKm, toast, vehiculo } from './pasos';

test.beforeEach(async ({ app, page }) => {
  await app.prepare(PROFESOR);
  await app.open('/vehiculos');
  await boton(page, 'Registrar kilómetros').click();
});

test('km below the current ones are recorded only once they are confirmed', async ({ page, platform }) => {
  // Drums at zero are refused in the app: none of the three requests listed below carries a 0.
  await boton(page, 'Poner los tambores a cero').click();
  await boton(page, 'Registrar').click();
  await expect(toast(page)).toContainText('Introduce un km válido');
  // A message that comes while this one is shown has only what is left of its time.
  await expect(toast(page)).toBeHidden();

  await page.getByLabel('Dígito 0').last().click();
  // The x is no digit and is passed over, which leaves 84100, 110 km below the current figure.
  await page.keyboard.type('84x100');
  await boton(page, 'Registrar').click();
  await expect(page.getByText('El km vigente es 84.210 km. ¿Registrar igualmente 84.100 km?')).toBeVisible();
  await boton(page, 'Cancelar').click();
  await boton(page, 'Registrar').click();
  await boton(page, 'Registrar igual').click();
  await expect(toast(page)).toContainText('Km actualizado a 84.100 km');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(boton(page, 'Kilómetros: registrar lectura')).toContainText('84.100 km');
  // The question follows the platform's answer, so each press of Registrar sends the plain figure
  // first. Cancelling sends nothing more, and only Registrar igual adds `forzar`.
  expect(platform.sent('POST', `${API}/301/km`).map(({ body }) => body)).toEqual([
    { km: 84_100 },
    { km: 84_100 },
    { km: 84_100, forzar: true },
  ]);
});

test('km that come late fill untouched drums, and leave an entered figure alone', async ({
  page,
  platform,
}) => {
  async function llegan(km: number, texto: string) {
    vehiculo(platform, 301).km = km;
    // An earlier refresh has to be over before the next is asked for.
    await expect(page.getByLabel('Actualizar')).toBeEnabled();
    // The event goes straight to the button, since a real click would have to reach it past the
    // open sheet.
    await page.getByLabel('Actualizar').dispatchEvent('click');
    await expect(page.getByText(`Última registrada: ${texto}`)).toBeVisible();
  }
  // The drums know no decimals.
  await llegan(84_300.5, '84.300 km');
  await expect(campo(page, 'Cifra del cuentakilómetros')).toHaveValue('84300');
  await teclearKm(page, '84555');
  await llegan(84_400, '84.400 km');
  // The 84400 did arrive, as the text beside it shows, but a typed figure takes precedence over
  // it.
  await expect(campo(page, 'Cifra del cuentakilómetros')).toHaveValue('84555');
});

test('an audit is read from its photo, corrected, and recorded with its deviation', async ({
  page,
  platform,
}) => {
  await conFoto(page, 'Foto del cuentakilómetros');
  await expect(page.getByText('En la foto se lee 84.214 km. Confirma o corrige.')).toBeVisible();
  await expect(campo(page, 'Cifra del cuentakilómetros')).toHaveValue('84214');
  await teclearKm(page, '84170');
  // A tap beside the card, as one makes to put the keyboard away, costs neither figure nor photo.
  await page.mouse.click(4, 4);

  const answer = { status: 403, body: { error: 'VEHICULO_INACTIVO', mensaje: 'No se lee' } };
  // Set only now, because the reading of the photo is a POST to this same address and would have
  // used up the single fault.
  platform.fault({ method: 'POST', path: `${API}/301/auditoria`, times: 1, answer });
  await boton(page, 'Registrar arqueo').click();
  await expect(toast(page)).toContainText('El vehículo está dado de baja.');
  await boton(page, 'Registrar arqueo').dblclick();
  await expect(toast(page)).toContainText('Arqueo con desviación');
  // 84170 entered against 84210 in the book gives −40; the 84214 read from the photo plays no part
  // in this.
  await expect(toast(page)).toContainText('Arqueo registrado: 84.170 km, −40 km respecto al libro.');

  const cuerpos = platform.sent('POST', `${API}/301/auditoria`).map(({ body }) => body);
  // One reading, one refused attempt and one recording: the double tap added no fourth.
  expect(cuerpos).toHaveLength(3);
  expect(cuerpos[0].foto_base64).toMatch(/^\/9j\//);
  expect(cuerpos[2]).toMatchObject({ valor_confirmado: 84_170, valor_ia: 84_214, confianza_ia: 0.97 });
  // Each request has a key of its own, even the new attempt after the refusal.
  expect(new Set(cuerpos.map((cuerpo) => cuerpo.idempotency_key)).size).toBe(3);
});

test('answers that come after the sheet was closed neither fill the next one nor ask', async ({ page }) => {
  const llegaLectura = await retener(page, `${API}/301/auditoria`);
  // The sheet may be closed only once the request is on its way, or there would be no late answer
  // to test.
  await Promise.all([
    page.waitForRequest(`**${API}/301/auditoria`),
    conFoto(page, 'Foto del cuentakilómetros'),
  ]);
  await boton(page, 'Cerrar').click();
  await boton(page, 'Registrar kilómetros').click();
  await llegaLectura();
  // Typed after the late reading has come. 5 km is far below the current figure, so in an open
  // sheet it would bring up the confirmation.
  await teclearKm(page, '5');

  const llegaRechazo = await retener(page, `${API}/301/km`);
  await Promise.all([page.waitForRequest(`**${API}/301/km`), boton(page, 'Registrar').click()]);
  await boton(page, 'Cerrar').click();
  await llegaRechazo();
  // With the sheet gone, the refusal is told in a passing message instead of a question.
  await expect(toast(page)).toContainText('No se pudo registrar el km');
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
