/*
 * Follows an identity from capture to the stored record by three ways, typed, QR and photographed
 * card, and adds the case of a camera refused for good. abrir signs in and opens the screen with
 * the given simulated devices. confirmar is the plain successful ending, used for QR and photo;
 * the typed test goes through its failures by hand. What was stored or sent is then read from the
 * fake platform.
 */
import type { Page } from '@playwright/test';

import { identidad } from '../../fake-api/areas/identidad';
import { DNI_ANVERSO } from '../../src/features/identity-scan/rules/textosDeTarjetas';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { boton } from '../support/locators';
import { type App, expect, test } from '../support/test';

async function abrir(app: App, device: Record<string, object> = {}) {
  await app.prepare({ as: 'oficina@kovri.test', device });
  await app.open('/escanear-dni');
}

async function confirmar(page: Page, titulo: string, texto: string) {
  await boton(page, 'Confirmar').click();
  const aviso = page.getByRole('alertdialog', { name: titulo });
  await expect(aviso).toContainText(texto);
  // Accepting the notice is what closes the screen, so its heading must be gone afterwards.
  await boton(aviso, 'OK').click();
  await expect(page.getByText('Escanear documento')).toBeHidden();
}

test('a typed document is checked, confirmed and stored', async ({ app, page, platform }) => {
  await abrir(app);
  await boton(page, /^Entrada manual/).click();
  await boton(page, 'Guardar').click();
  for (const error of ['Número de documento requerido', 'Nombre requerido', 'Primer apellido requerido'])
    await expect(page.getByText(error)).toBeVisible();

  // The letter of a DNI follows from the number modulo 23. 11111111 leaves 18, which stands for H,
  // so "a" is refused and "-h" is accepted below.
  await page.getByLabel('Número de documento').fill('11111111a');
  await page.getByLabel('Nombre *').fill('Elena');
  await page.getByLabel('Primer apellido').fill('Ruiz');
  await boton(page, 'Guardar').click();
  await expect(page.getByText('Letra del DNI incorrecta')).toBeVisible();
  await page.getByLabel('Número de documento').fill('11111111-h');
  await boton(page, 'Guardar').click();

  // Each fault serves one request and is set just before the click it is meant for. After a
  // failure the confirmation stays open, so the same data can be sent again without retyping.
  platform.fault({ path: '/mobile/identidad/scan', times: 1, drop: 'request' });
  await boton(page, 'Confirmar').click();
  const fallo = page.getByRole('alertdialog', { name: 'Error' });
  await expect(fallo).toContainText('Error de conexión. Inténtalo de nuevo.');
  await fallo.getByRole('button').click();
  const ajeno = 'Este documento es de otro centro.';
  const answer = { status: 403, body: { error: 'otro_centro', message: ajeno } };
  platform.fault({ path: '/mobile/identidad/scan', times: 1, answer });
  await boton(page, 'Confirmar').click();
  await expect(fallo).toContainText(ajeno);
  await fallo.getByRole('button').click();
  platform.fault({ path: '/mobile/identidad/scan', times: 1, wait: 800 });
  await boton(page, 'Confirmar').click();
  // Left now, its answer would close the screen over the next document.
  await expect(boton(page, 'Cerrar')).toBeDisabled();
  const aviso = page.getByRole('alertdialog', { name: '✅ Identidad registrada' });
  await expect(aviso).toContainText('Documento 11111111-H guardado correctamente.');
  await aviso.getByRole('button').click();
  // The failed attempts were sent as well, so the last request is the one to check. The number
  // travels as 11111111H, without the hyphen the notice shows, and the second surname left blank
  // is not sent.
  expect(platform.sent('POST', '/mobile/identidad/scan').at(-1)!.body).toEqual({
    origen: 'manual',
    documento: { tipo: 'DNI', numero: '11111111H', nombre: 'Elena', apellido1: 'Ruiz' },
  });
});

test('a digital ID is looked for, verified and stored, and none of its pictures stays', async ({
  app,
  page,
  platform,
}) => {
  // This and the expired answer below each cost one picture, and the verified one is the third,
  // hence the three photos counted later.
  platform.of(identidad).photosWithoutQr = 1;
  platform.fault({
    path: '/mobile/identidad/qr',
    times: 1,
    answer: { status: 422, body: { motivo: 'qr_caducado' } },
  });
  await abrir(app);
  await boton(page, /^Escanear QR/).click();
  await expect(page.getByText('Buscando QR… apunta al código')).toBeVisible();
  await expect(
    page.getByText('El QR ha caducado. Pide al alumno que genere uno nuevo en MiDNI.'),
  ).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Identidad verificada')).toBeVisible();
  await expect(page.getByText('CARMEN ESPAÑOLA ESPAÑOLA')).toBeVisible();
  // All pictures must be gone as soon as the identity is verified, before anything is confirmed.
  expect(await fotosGuardadas(page)).toEqual({ taken: 3, kept: 0 });

  await confirmar(page, '✅ Identidad registrada', 'Documento 99999999R');
  expect(platform.of(identidad).identidades[0]).toMatchObject({
    documento_numero: '99999999R',
    origen: 'qr_midni',
    direccion: 'AVDA DE MADRID 34, MADRID',
  });
});

test('a photographed card is read on the phone and stored', async ({ app, page, platform }) => {
  // The links are looked up by the document number. Two workers and one contact give "2
  // trabajador(es), 1 contacto", and the null student is left out of the text.
  platform.of(identidad).vinculaciones['99999999R'] = {
    trabajador_ids: [2, 7],
    contacto_id: 9,
    alumno_id: null,
  };
  // The first text holds no document number, so the first photo has to fail and leave the camera
  // open for another.
  await abrir(app, { camera: { permission: 'undetermined' }, 'text-recognition': { text: 'ESPAÑA' } });
  await boton(page, /^Escanear con cámara/).click();
  await boton(page, 'Hacer la foto').click();
  await expect(page.getByText('No se detectó número de documento. Intenta de nuevo.')).toBeVisible();
  // Only the recognised text changes; the camera is not reopened, so the second photo alone must
  // bring the result.
  await app.device('text-recognition', { text: DNI_ANVERSO });
  await boton(page, 'Hacer la foto').click();
  await expect(page.getByText('CARMEN ESPAÑOLA')).toBeVisible();
  // The failed photo must be deleted as well as the one that was read.
  expect(await fotosGuardadas(page)).toEqual({ taken: 2, kept: 0 });
  await confirmar(page, '✅ Identidad registrada', 'Vinculado a: 2 trabajador(es), 1 contacto');
});

test('a camera refused for good leads to the settings of the app', async ({ app, page }) => {
  await abrir(app, { camera: { permission: 'undetermined', answer: 'never' } });
  await boton(page, /^Escanear con cámara/).click();
  await boton(page, 'Permitir cámara').click();
  // The system would not ask again after this refusal, so the button has to open the settings
  // instead. The counter shows it did so once.
  expect(await page.evaluate(() => (window as any).__KOVRI_CAMERA__.settingsOpened)).toBe(1);
  // Stands for the user granting access in the settings: the frame must appear without another tap
  // in the app.
  await app.device('camera', { permission: 'granted' });
  await expect(page.getByText('Encuadra el DNI dentro del marco')).toBeVisible();
});
