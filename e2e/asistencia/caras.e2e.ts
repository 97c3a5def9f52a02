/*
 * Plays the face check of the attendance roll in a browser, with a fake platform, a fake camera
 * and a fake detector behind it. Both tests enter through one helper that deals out the reference
 * photos, opens the roll and waits until their download is over, so what follows works from photos
 * already on the device. The first test checks faces with the network cut and then reads what the
 * roll sends once it is back. The second walks through the failures one after another and ends
 * with a match that is abandoned before it counts.
 */
import type { Page } from '@playwright/test';

import { asistencia } from '../../fake-api/areas/asistencia';
import { refuse } from '../../fake-api/http';
import type { Platform } from '../../fake-api/platform';
import { anteLaCamara, CON_CALMA, DETECTOR, fotoDeReferencia } from '../support/caras';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { boton } from '../support/locators';
import { type App, expect, test } from '../support/test';

const ASISTENCIA = '/mobile/formacion/asistencia';
const SERGIO = 'Alonso Prieto, Sergio';
const LAURA = 'Benítez Roca, Laura';
const RUBEN = 'Castaño Gil, Rubén';

const fila = (page: Page, name: string) => page.getByRole('group', { name });
const disparar = (page: Page) => boton(page, 'Hacer la foto').click();

/** Laura is the first person of the group photo; Sergio is the second, but only on his alternative photo. */
async function abrirLista(app: App, platform: Platform, camera: object) {
  // The first two enrolled are taken by position and must be Sergio and Laura in that order. Their
  // photos are set before the app opens, because opening the roll is what downloads them.
  const [sergio, laura] = platform.of(asistencia).inscritos;
  Object.assign(sergio!, { foto: fotoDeReferencia(2), fotoAlternativa: fotoDeReferencia(1) });
  laura!.foto = fotoDeReferencia(0);
  const location = { position: { latitude: 40.3057, longitude: -3.7329 } };
  await app.prepare({ as: 'profesor@kovri.test', device: { camera, location, 'face-detection': DETECTOR } });
  // The answer for this photo is held before the roll opens; without that, the download could end
  // before its notice was ever seen. Once it is released and the notice goes, the references are
  // in place and a test may cut the network.
  const ultima = platform.hold('GET', `${ASISTENCIA}/foto/415`);
  await app.open('/asistencia-sesion?cursoId=301&sesionId=4102');
  const descarga = app.page.getByText('Descargando fotos de referencia...');
  await expect(descarga).toBeVisible();
  ultima.release();
  await expect(descarga).toBeHidden();
}

test('without coverage a face matches and another is accepted anyway; the roll says so', async ({
  app,
  page,
  platform,
}) => {
  await abrirLista(app, platform, anteLaCamara(1));
  await app.cutNetwork();

  await boton(page, `Verificar a ${SERGIO}`).click();
  await disparar(page);
  // The s flag lets the dot cross line breaks, since percentage and state may stand on different
  // lines of the row.
  await expect(fila(page, SERGIO)).toContainText(/9\d%.*Presente/s, CON_CALMA);

  // The same person answers to Laura's name.
  await boton(page, `Verificar a ${LAURA}`).click();
  await disparar(page);
  const baja = page.getByText(/^Coincidencia baja: \d+% \(umbral 85%\)$/);
  await expect(baja).toBeVisible(CON_CALMA);
  await boton(page, 'Reintentar').click();
  await disparar(page);
  // The first run of digits is the match itself: from "Coincidencia baja: 41% (umbral 85%)" this
  // takes 41, not 85. The same figure must then appear in the row and in the remark that is sent.
  const pct = /\d+/.exec(await baja.innerText())![0];
  // The save bar lies under this button.
  await boton(page, 'Aceptar igualmente').dblclick();
  await expect(fila(page, LAURA)).toContainText(`${pct}%`);
  // One shot for Sergio and two for Laura make three, and none may stay on the device.
  expect(await fotosGuardadas(page)).toEqual({ taken: 3, kept: 0 });

  await app.restoreNetwork();
  await boton(page, 'Guardar asistencia').click();
  await expect(page.getByText('Asistencia guardada')).toBeVisible();
  const presente = { estado: 'presente', lat: 40.3057, lng: -3.7329 };
  const { registros } = platform.sent('POST', `${ASISTENCIA}/301/sesion/4102`)[0]!.body;
  // An array given to toMatchObject must have the same length, so this also proves that the people
  // nobody marked are not sent. A true match carries no remark; the one accepted by hand does.
  expect(registros).toMatchObject([
    { ...presente, id_inscripcion: 411, observaciones: null },
    {
      ...presente,
      id_inscripcion: 412,
      observaciones: `Verificacion facial: coincidencia ${pct}% (umbral 85%)`,
    },
  ]);
  expect(registros[0].verificacion_pct).toBeGreaterThan(85);
});

test('a check that fails says why, and one that is left marks nobody', async ({ app, page, platform }) => {
  // Enrolment 413 is Rubén. The refusal has to be in place before the roll opens, so that his
  // photo is missing from the download and his check finds no reference.
  platform.fault({ path: `${ASISTENCIA}/foto/413`, answer: refuse(403, 'Sin permiso') });
  await abrirLista(app, platform, { permission: 'undetermined', opens: false });
  async function falla(texto: string) {
    await disparar(page);
    await expect(page.getByText(texto)).toBeVisible(CON_CALMA);
    await boton(page, 'Aceptar').click();
  }

  await boton(page, `Verificar a ${RUBEN}`).click();
  await boton(page, 'Permitir camara').click();
  await expect(boton(page, 'Hacer la foto')).toBeDisabled();
  // The camera was told not to open, so the wait is skipped on the page's clock instead of being
  // sat out. When the camera does open, the notice must go by itself, with no button pressed.
  await page.clock.fastForward(8000);
  const cerrada = page.getByText('No se pudo abrir la cámara.');
  await expect(cerrada).toBeVisible();
  await app.device('camera', { opens: true });
  await expect(cerrada).toBeHidden();
  await falla('No hay foto de referencia cacheada');
  await boton(page, 'Volver').last().click();

  await boton(page, `Verificar a ${LAURA}`).click();
  await falla('No se ha detectado ninguna cara en la imagen');
  // The faults pile up on purpose: the detector still fails when the camera stops giving pictures,
  // and the capture message must win because that step comes first.
  await app.device('face-detection', { frames: null });
  await falla('Error al procesar la imagen');
  await app.device('camera', { picture: null });
  await falla('No se pudo capturar la foto');

  await app.device('face-detection', DETECTOR);
  await app.device('camera', anteLaCamara(0));
  await boton(page, 'Hacer la foto').hover();
  // The second after a match lasts for as long as the journey wants.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000);
  await boton(page, 'Hacer la foto').dblclick();
  await expect(page.getByText(/^Verificado: 9\d% coincidencia$/)).toBeVisible(CON_CALMA);
  await boton(page, 'Volver').last().click();
  // More than the second after the match goes by here, on the roll and not on the check. Laura's
  // button is still there and there is nothing to save, so the abandoned match marked nobody.
  await page.clock.runFor(2000);
  await expect(boton(page, `Verificar a ${LAURA}`)).toBeVisible();
  await expect(boton(page, 'Guardar asistencia')).toBeHidden();
  // Rubén's shot, Laura's two that reached the detector and the final one make four. The capture
  // without a picture adds none, and the double click counts once.
  expect(await fotosGuardadas(page)).toEqual({ taken: 4, kept: 0 });
});
