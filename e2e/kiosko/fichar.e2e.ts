/*
 * Covers a paired tablet on which students clock by face or signature, with and without network.
 * Each test begins at the pairing screen and enters the code itself, so the first can change
 * students, courses and consents in the fake platform before the day is loaded. Events are shown
 * at once and delivered later if need be, and the tests compare what the tablet shows with what
 * the platform finally received. The page and the platform have separate clocks, which matters
 * when the date changes.
 */
import { asistencia } from '../../fake-api/areas/asistencia';
import { fichaje } from '../../fake-api/areas/fichaje';
import { refuse } from '../../fake-api/http';
import { boton, fila, firmarComo, LAURA, resultado, SERGIO } from '../fichaje/pasos';
import { anteLaCamara, CON_CALMA, DETECTOR, fotoDeReferencia } from '../support/caras';
import { expect, TABLET, test } from '../support/test';
import { FIRMAR, pegarCodigo, recibidos } from './pasos';

const RUBEN = 'Castaño Gil, Rubén';

test.use({ viewport: TABLET });

test.beforeEach(async ({ app }) => {
  await app.prepare({ device: { 'face-detection': DETECTOR } });
  await app.open('/emparejar');
});

test('a student consents and is clocked by face, in the course that is still open', async ({
  app,
  page,
  platform,
}) => {
  test.slow();
  // Object.assign changes the fake's own state and returns it, so reloj is that state and not a
  // copy.
  const reloj = Object.assign(platform.of(fichaje), { modo: 'facial', consentimientos: new Map() });
  const { inscritos } = platform.of(asistencia);
  const ruben = Object.assign(inscritos[2]!, { foto: fotoDeReferencia(1) });
  // Rubén gets a second enrolment, 424 in course 302, and stays the same person. The events added
  // below complete 413, which leaves 424 as the only one still open.
  inscritos.push({ ...ruben, id: 424, cursoId: 302 });
  for (const [tipo, hora] of [
    ['entrada', '08:00'],
    ['salida', '09:30'],
  ] as const)
    reloj.fichajes.push({
      clientUuid: tipo,
      inscripcionId: 413,
      fecha: '2026-03-10',
      tipo,
      hora: `2026-03-10T${hora}:00+01:00`,
      metodo: 'firma',
    });
  await pegarCodigo(page);
  await expect(page.getByText('Reconocimiento facial no disponible')).toBeVisible();

  await boton(page, FIRMAR).click();
  await fila(page, LAURA).click();
  // The refusal is recorded at this tap; cancelling the signature afterwards does not take it
  // back.
  await boton(page, 'Prefiero firmar').click();
  await expect(page.getByText('Firma para fichar')).toBeVisible();
  await boton(page, 'Cancelar').click();

  await boton(page, FIRMAR).click();
  // Rubén has a row for each of his two enrolments, so the first one is picked.
  await fila(page, RUBEN).first().click();
  await expect(page.getByText('Es voluntario: si lo prefieres, puedes fichar con tu firma.')).toBeVisible();
  platform.fault({ path: '/kiosko/consentimiento', drop: 'request', times: 1 });
  await boton(page, 'Acepto').click();
  await expect(page.getByText('No se pudo registrar el consentimiento.')).toBeVisible();
  await boton(page, 'Aceptar').click();
  // The double tap may send one consent only. The list below holds Laura's refusal, the dropped
  // attempt and one accepted request.
  await boton(page, 'Acepto').dblclick();
  await expect(resultado(page)).toHaveText('Consentimiento registradoMira a la cámara para fichar');
  // One person is counted although he has two enrolments, because faces belong to people and not
  // to courses.
  await expect(page.getByText('Reconociendo entre 1 alumno', { exact: true })).toBeVisible(CON_CALMA);
  expect(platform.sent('POST', '/kiosko/consentimiento').map(({ body }) => body)).toEqual(
    [
      [2, 'rechazado'],
      [3, 'aceptado'],
      [3, 'aceptado'],
    ].map(([personaId, decision]) => ({ personaId, decision, textoVersion: '2026-01' })),
  );

  // The reload after the event fails, and nobody is there to ask for another.
  platform.fault({ path: '/kiosko/jornada', answer: refuse(503, 'caida') });
  await app.device('camera', anteLaCamara(1));
  // The last digit of the minute and of the percentage is left open, as time runs on and the match
  // may vary a little.
  await expect(resultado(page)).toHaveText(/^Hola RubénEntrada 10:0\d ✅ · coincidencia 9\d%$/, CON_CALMA);
  expect(recibidos(platform)).toMatchObject([
    { inscripcionId: 424, cursoId: 302, metodo: 'facial', fotoEvidenciaBase64: expect.any(String) },
  ]);
  await app.device('camera', { picture: null });
  // The extra enrolment makes ten rows instead of nine, and both of Rubén's count as clocked. The
  // reload fails here, so the tablet has to add the new event by itself.
  await expect(page.getByText('2/10 han fichado')).toBeVisible();
  await expect(page.getByText('Sin conexión — usa')).toBeVisible();
  platform.heal();
  // After a minute the tablet must try again by itself, without anybody touching it.
  await page.clock.fastForward('01:00');
  await expect(page.getByText('Sin conexión — usa')).toBeHidden();
});

test('entry and exit are signed without network, and sent when it returns', async ({
  app,
  page,
  platform,
}) => {
  await pegarCodigo(page);
  await expect(page.getByText('0/9 han fichado')).toBeVisible();
  await app.cutNetwork();
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText('Hola SergioEntrada 10:00 ✅ (se enviará al volver la red)');

  // Twelve minutes pass, from 10:00 to 10:12. An exit so soon after the entry has to be confirmed,
  // in case the student signed twice by mistake.
  await page.clock.fastForward('12:00');
  await firmarComo(page, SERGIO);
  await expect(page.getByText('Has fichado la entrada hace 12 min.')).toBeVisible();
  await boton(page, 'Sí, salgo').click();
  // Two events wait, but they belong to one student, so the count stays at one.
  await expect(page.getByText('1/9 han fichado · 2 pendientes de enviar')).toBeVisible();
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toHaveText(`${SERGIO}Ya has fichado entrada y salida hoy`);

  await app.restoreNetwork();
  await expect(page.getByText('1/9 han fichado', { exact: true })).toBeVisible();
  // The row keeps the times of signing, not the time at which the network returned.
  await expect(fila(page, SERGIO)).toContainText('E 10:00 · S 10:12');
  expect(recibidos(platform).map(({ tipo }) => tipo)).toEqual(['entrada', 'salida']);

  // The list on the tablet was loaded before this change, so Laura can still sign and the refusal
  // comes afterwards.
  platform.of(fichaje).cursosActivos.clear();
  await firmarComo(page, LAURA);
  await expect(resultado(page)).toHaveText(`${LAURA}El fichaje no está activado para este curso`);
  await boton(page, 'Actualizar la lista').click();
  await expect(page.getByText('Sin fichaje hoy')).toBeVisible();
});

test("the morning after, nobody clocks on yesterday's day and the new one comes by itself", async ({
  app,
  page,
  platform,
}) => {
  await pegarCodigo(page);
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toContainText('Hola Sergio');
  // Waits until the reload after the event has finished, so that cutting the network does not
  // interrupt it.
  await expect(boton(page, 'Actualizar la lista')).toBeEnabled();
  // Somebody walks away from their sheet.
  await fila(page, LAURA).click();

  await app.cutNetwork();
  // The platform's date is set apart from the page's clock, and both must reach the same moment:
  // 10:00 plus 22 hours is 08:00 on the 11th.
  platform.now = () => new Date('2026-03-11T08:00:00+01:00');
  await page.clock.fastForward('22:00:00');
  // Yesterday's list must give way to the error even with a sheet left open, or somebody could
  // clock on the wrong day.
  await expect(page.getByText('No se pudo cargar la jornada. Comprueba la red de la tablet.')).toBeVisible();

  await app.restoreNetwork();
  await expect(page.getByText('Tablet de recepción · 11/03/2026')).toBeVisible();
  await expect(page.getByText('0/9 han fichado')).toBeVisible();
  await firmarComo(page, SERGIO);
  await expect(resultado(page)).toContainText('Entrada 08:00');
  // Sergio's entry of the day before does not turn today's signature into an exit: each date
  // starts with its own entry.
  expect(recibidos(platform).map(({ fecha, tipo }) => `${fecha} ${tipo}`)).toEqual([
    '2026-03-10 entrada',
    '2026-03-11 entrada',
  ]);
});
