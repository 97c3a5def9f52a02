/*
 * Tests clocking in by face with a simulated camera and reference photos made from numbered faces.
 * `abrirCamara` puts the platform in facial mode, gives each enrolled student a face, and only
 * then opens the app and starts the course. After that a test changes who stands before the camera
 * and reads both the message on the page and the events sent. Recognition takes time, so the waits
 * that depend on it use `CON_CALMA`.
 */
import type { Page } from '@playwright/test';

import { asistencia } from '../../fake-api/areas/asistencia';
import { fichaje } from '../../fake-api/areas/fichaje';
import type { Platform } from '../../fake-api/platform';
import { anteLaCamara, CON_CALMA, DETECTOR, fotoDeReferencia, type Persona } from '../support/caras';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { type App, expect, test } from '../support/test';
import { boton, empezar, eventos, firmarComo, LAURA, resultado, SERGIO } from './pasos';

const RUBEN = 'Castaño Gil, Rubén';

/** The course has as many students as faces are given: Sergio, Laura, Rubén. */
async function abrirCamara(app: App, platform: Platform, caras: Persona[], camera: object = {}) {
  platform.of(fichaje).modo = 'facial';
  const aulario = platform.of(asistencia);
  // Each student keeps their data and only the photo changes. The place in `caras` decides whose
  // it is, so there cannot be more faces than enrolled students.
  aulario.inscritos = caras.map((cara, lugar) => ({
    ...aulario.inscritos[lugar]!,
    foto: fotoDeReferencia(cara),
  }));
  await app.prepare({ as: 'profesor@kovri.test', device: { camera, 'face-detection': DETECTOR } });
  await app.open('/fichaje-profesor');
  await empezar(app.page);
}

/** Until a whole shot has been taken and dealt with. */
async function otroDisparo(page: Page) {
  const { taken } = await fotosGuardadas(page);
  // Waits for two more shots, since the first may have been under way already: from 5 taken it
  // waits until there are 7.
  await expect.poll(async () => (await fotosGuardadas(page)).taken, CON_CALMA).toBeGreaterThan(taken + 1);
}

test('a face is clocked once; of two alike only the one who says so', async ({ app, page, platform }) => {
  test.slow();
  platform.of(fichaje).consentimientos.set(3, 'aceptado');
  // Laura and Rubén share face 1, so the camera alone cannot tell them apart and the app has to
  // ask.
  await abrirCamara(app, platform, [0, 1, 1], { permission: 'undetermined' });
  await expect(page.getByText('Reconociendo entre 3 alumnos')).toBeVisible(CON_CALMA);
  await expect(page.getByText('Ponte frente a la cámara')).toBeVisible();

  await app.device('camera', anteLaCamara(0));
  // The patterns leave the last digit of the minute and of the percentage open, as neither is
  // fixed.
  await expect(resultado(page)).toHaveText(/^Hola SergioEntrada 10:0\d ✅ · coincidencia 9\d%$/, CON_CALMA);
  expect(eventos(platform)).toEqual([
    expect.objectContaining({
      inscripcionId: 411,
      metodo: 'facial',
      modalidad: 'aula',
      fotoEvidenciaBase64: expect.stringMatching(/^\/9j\//),
    }),
  ]);
  // Sergio is still in view, and further shots of him must bring neither a dialog nor a second
  // event.
  await otroDisparo(page);
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await app.device('camera', anteLaCamara(1));
  await expect(boton(page, LAURA)).toBeVisible(CON_CALMA);
  // The double tap must clock Rubén once; the final list of events holds a single 413.
  await boton(page, RUBEN).dblclick();
  await expect(resultado(page)).toContainText('Hola Rubén');

  // Rubén stays in view, and Laura has not come.
  await expect(boton(page, LAURA)).toBeVisible(CON_CALMA);
  // Already clocked, he is no longer offered, although the same face still matches Laura.
  await expect(boton(page, RUBEN)).toBeHidden();
  expect(await fotosGuardadas(page)).toMatchObject({ kept: 0 });
  await boton(page, 'No soy ninguno').click();
  await expect(page.getByText('2/3 han fichado')).toBeVisible();
  // Turning down the offer clocks nobody: Laura has no event, which agrees with the 2 of 3 shown.
  expect(eventos(platform).map(({ inscripcionId }) => inscripcionId)).toEqual([411, 413]);
  expect(await page.evaluate(() => (window as any).__KOVRI_CAMERA__.lens)).toBe('front');
});

test('a stranger with a tilted head is advised to sign; who has not consented leaves the camera and signs', async ({
  app,
  page,
  platform,
}) => {
  test.slow();
  platform.of(fichaje).consentimientos.delete(1);
  // The only student has face 4 while face 3 stands before the camera, so nobody matches. The
  // request for permission is refused at first, and granting it later must start the recognition
  // without opening the screen again.
  await abrirCamara(app, platform, [4], { ...anteLaCamara(3), permission: 'undetermined', answer: 'denied' });
  await expect(page.getByText('Se necesita la cámara para el reconocimiento facial')).toBeVisible();
  await app.device('camera', { permission: 'granted' });
  await expect(page.getByText('Toca «Fichar con firma»')).toBeVisible(CON_CALMA);
  // The advice to sign must not have clocked anyone.
  expect(eventos(platform)).toEqual([]);

  await app.device('camera', anteLaCamara(4));
  await expect(resultado(page)).toHaveText(
    `${SERGIO}Sin consentimiento biométrico — puede fichar con firma`,
    CON_CALMA,
  );
  // The only student cannot be recognised without consent, so no candidate is left for the camera
  // and signing is the way on.
  await expect(page.getByText('Ningún alumno con reconocimiento facial disponible')).toBeVisible();
  await boton(page, 'Fichar con firma').click();
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText(/^Hola SergioEntrada 10:0\d ✅$/);
  expect(platform.of(fichaje).fichajes).toMatchObject([{ inscripcionId: 411, metodo: 'firma' }]);
});
