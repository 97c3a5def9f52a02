/*
 * Takes the roll of a session through its whole life: marking, saving, signing, losing the
 * network, restarting, being refused and being interrupted by an update. What the user sees is
 * checked on the page, while what was really sent or stored is read from the fake platform. Faults
 * and held answers are set before the action that should meet them. An offline roll goes into a
 * queue that is sent to the sync address, apart from the direct save. The visible save button
 * serves throughout as the sign that some mark is still unsaved.
 */
import type { Page } from '@playwright/test';

import { asistencia } from '../../fake-api/areas/asistencia';
import { SESIONES_HOY } from '../../fake-api/areas/asistencia/demo';
import { ok, refuse } from '../../fake-api/http';
import type { Platform } from '../../fake-api/platform';
import { firmar } from '../support/firma';
import { fotosGuardadas } from '../support/fotosGuardadas';
import { expect, NOW, test } from '../support/test';
import { aceptar, ASISTENCIA, boton, LISTA, PASAR_LISTA } from './pasos';

const OFICINA = { as: 'oficina@kovri.test' };
const EN_EL_AULA = { location: { position: { latitude: 40.3, longitude: -3.7 } } };
const SYNC = `${ASISTENCIA}/sync`;

/**
 * Reduces the session under way to a plain object from enrolment to state, such as { 411:
 * 'presente' }. Enrolments without a record do not appear in it, so an exact comparison also shows
 * that nobody else was marked.
 */
const estados = (platform: Platform) => {
  const { registros } = platform.of(asistencia).sesiones.find(({ id }) => id === SESIONES_HOY.enCurso)!;
  return Object.fromEntries([...registros].map(([id, { estado }]) => [id, estado]));
};

/**
 * Saves while the platform cannot be reached. The button has to go afterwards: a roll kept on the
 * device counts as saved, not as pending changes.
 */
async function guardarSinRed(page: Page) {
  await boton(page, 'Guardar asistencia').click();
  await aceptar(page, 'Sin conexión', 'La asistencia se ha guardado en el dispositivo');
  await expect(boton(page, 'Guardar asistencia')).toBeHidden();
}

test('a roll is saved and signed, and no fetch takes the other marks away', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: EN_EL_AULA });
  await app.open('/asistencia');
  await expect(page.getByText('Hola, Marta')).toBeVisible();
  await expect(page.getByLabel('Alumnos: 15')).toBeVisible();
  await boton(page, /10:00 - 14:00.*Proxima/).click();

  await boton(page, /Marcar presente a Alonso/).click();
  await boton(page, /Marcar ausente a Benítez/).click();
  await boton(page, /Firma de Alonso/).click();
  await firmar(page);
  // A signature given before the roll has been saved is turned down, and the alert tells the user
  // to save first.
  await aceptar(page, 'Guarda la asistencia primero', 'Pasa lista y pulsa «Guardar asistencia»');

  platform.fault({ method: 'POST', path: LISTA, answer: refuse(500, 'x'), times: 1 });
  await boton(page, 'Guardar asistencia').click();
  await aceptar(page, 'Error', 'La plataforma ha respondido con un error (500)');

  // The save is held so that a mark can change while it is under way. Laura was sent as absent and
  // moves on to late before the answer comes; that answer must not wipe out the newer mark.
  const linea = platform.hold('POST', LISTA);
  await boton(page, 'Guardar asistencia').dblclick();
  await boton(page, 'Benítez Roca, Laura: Ausente').click();
  linea.release();
  await aceptar(page, 'Asistencia guardada', '2 registros guardados 1 presentes, 1 ausentes');
  const fila = { hora_entrada: null, hora_salida: null, observaciones: null, verificacion_pct: null };
  // The first request is the one that was refused with 500, so it is dropped. Exactly one must
  // remain, which shows that the double click saved once. It still says absent for 412, the state
  // at the moment of sending.
  expect(
    platform
      .sent('POST', LISTA)
      .map(({ body }) => body.registros)
      .slice(1),
  ).toEqual([
    [
      { id_inscripcion: 411, estado: 'presente', ...fila, lat: 40.3, lng: -3.7 },
      { id_inscripcion: 412, estado: 'ausente', ...fila, lat: 40.3, lng: -3.7 },
    ],
  ]);

  await boton(page, /Marcar presente a Castaño/).click();
  await boton(page, /Firma de Alonso/).click();
  await firmar(page);
  await expect(page.getByRole('group', { name: 'Alonso' }).getByText('Firmada')).toBeVisible();
  // Two requests: the signature that was turned down before the roll was saved, and the one that
  // was accepted.
  expect(platform.sent('POST', `${LISTA}/firma-alumno`)).toHaveLength(2);
  // Alonso and Castaño are present and Benítez is late: three registered, with the late one left
  // out of those present.
  await expect(page.getByText('3/6 registrados - 2 presentes')).toBeVisible();

  // What was sent stays on screen although the roll cannot be fetched again.
  platform.fault({ method: 'GET', path: LISTA, answer: refuse(403, 'x') });
  await boton(page, 'Guardar asistencia').click();
  await aceptar(page, 'Asistencia guardada', '3 registros guardados');
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  await expect(boton(page, 'Benítez Roca, Laura: Retraso')).toBeVisible();
  await expect(boton(page, 'Guardar asistencia')).toBeHidden();
  // The late mark made during the first save has now reached the platform with the second.
  expect(estados(platform)).toEqual({ 411: 'presente', 412: 'retraso', 413: 'presente' });

  // This mark is left unsaved on purpose. The card of the session goes on showing the three that
  // were sent, not four.
  await boton(page, /Marcar ausente a Popescu/).click();
  await boton(page, 'Atras').click();
  await expect(boton(page, /3\/6 alumnos.*Parcial/)).toBeVisible();
  // The other session of the same course knows nothing of that mark.
  platform.heal();
  await boton(page, /08:00 - 10:00/).click();
  await expect(page.getByText('6/6 registrados - 5 presentes')).toBeVisible();
  await expect(boton(page, 'Guardar asistencia')).toBeHidden();
});

test('a roll taken without coverage is corrected, and sent once after a restart', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: EN_EL_AULA });
  await app.open(PASAR_LISTA);
  await boton(page, /Marcar presente a Alonso/).click();
  await app.cutNetwork();
  await expect(page.getByText('Modo sin conexion')).toBeVisible();
  await boton(page, /Marcar ausente a Benítez/).click();
  await guardarSinRed(page);
  // Correcting and saving again replaces the queued roll instead of adding another, hence a single
  // pending entry here and a single action in the request further down.
  await boton(page, 'Benítez Roca, Laura: Ausente').click();
  await guardarSinRed(page);
  await expect(page.getByText('Sin conexion - 1 pendiente')).toBeVisible();
  await expect(boton(page, 'Benítez Roca, Laura: Retraso')).toBeVisible();

  // No screen of attendance is opened after the restart.
  await app.open('/curso/301');
  platform.reach(true);
  // Nothing on this screen tells when the queue has gone out, so the platform's own records are
  // polled until both states arrive. Benítez must come out late, as corrected, not absent.
  await expect
    .poll(() => estados(platform), { timeout: 20_000 })
    .toEqual({ 411: 'presente', 412: 'retraso' });
  // The first mark was made with coverage and the device does give a position, yet both records go
  // without one, because the roll was saved offline.
  const sinPosicion = expect.objectContaining({ lat: null, lng: null });
  // Attempts that did not end in 200 are left out. The exact list then proves that the roll was
  // accepted once, under an identifier built from course and session and with the account that
  // took it.
  expect(
    platform
      .sent('POST', SYNC)
      .filter(({ status }) => status === 200)
      .map(({ body }) => body),
  ).toEqual([
    {
      lastSyncTimestamp: 0,
      actions: [
        {
          localId: expect.stringMatching(/^asistencia-301-4102-\d+$/),
          type: 'REGISTER_ASISTENCIA',
          payload: { cursoId: 301, sesionId: 4102, registros: [sinPosicion, sinPosicion] },
          timestamp: expect.any(Number),
          ownerEmail: OFICINA.as,
        },
      ],
    },
  ]);
});

test('a queued roll outlasts a refused request, and is told when it has been refused three times', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare({ ...OFICINA, device: EN_EL_AULA });
  await app.open(PASAR_LISTA);
  // Two different failures: the direct save never gets through, which sends the roll to the queue,
  // and the first attempt of the queue is refused as a whole.
  platform.fault({ method: 'POST', path: LISTA, drop: 'request' });
  platform.fault({ method: 'POST', path: SYNC, answer: refuse(400, 'x'), times: 1 });
  await boton(page, /Marcar presente a Alonso/).click();
  // Alonso, the one just marked, leaves the enrolled after the roll is on screen, so the platform
  // will turn down his queued record each time it is sent.
  platform.of(asistencia).inscritos.shift();
  await guardarSinRed(page);
  await expect(page.getByText('1 registro por sincronizar')).toBeVisible();

  // Each round moves the page's clock by one minute and looks briefly for the alert. The rounds
  // repeat until it shows, so the test does not depend on the exact spacing of the attempts.
  await expect(async () => {
    await page.clock.fastForward('01:00');
    await expect(page.getByText('No se ha podido enviar')).toBeVisible({ timeout: 300 });
  }).toPass();
  // The date and time are those of the roll, not of the alert, which comes minutes later. The last
  // digit is left open because the clock runs while the roll is taken.
  await expect(
    page.getByText(
      /^No se pudo registrar la lista que pasaste el 10\/03\/2026 a las 10:0\d\. Vuelve a pasarla\.$/,
    ),
  ).toBeVisible();
  await boton(page, 'Aceptar').click();
  await expect(page.getByText('0/6 registrados')).toBeVisible();
  // The request refused with 400 does not count against the roll: the second attempt still carries
  // no retries. Only refusals of the action itself add up, so 1 and 2 follow, and the third
  // refusal raises the alert. The sync time leaves 0 once a request has been answered properly.
  expect(
    platform.sent('POST', SYNC).map(({ body }) => [body.actions[0].retries, body.lastSyncTimestamp]),
  ).toEqual([
    [undefined, 0],
    [undefined, 0],
    [1, +NOW],
    [2, +NOW],
  ]);
});

test('a student without a reference photo gets the one of their card', async ({ app, page, platform }) => {
  await app.prepare({ ...OFICINA, device: { 'text-recognition': { text: '' } } });
  await app.open(PASAR_LISTA);
  await boton(page, /Escanear DNI de El Amrani/).click();
  await boton(page, 'Hacer la foto').click();
  // The number is typed by hand in lower case and must be sent in capitals, as Y2345678Z.
  await page.getByLabel('Numero de documento').fill('y2345678z');
  await boton(page, 'Confirmar y guardar').dblclick();
  await aceptar(page, 'DNI guardado', 'Foto de referencia actualizada para El Amrani, Youssef');
  await expect(boton(page, /Verificar a El Amrani/)).toBeVisible();
  const partes = platform.sent('POST', `${ASISTENCIA}/evidencia`).flatMap(({ form }) => form);
  // The parts of all the uploads are joined into one list, so five parts mean that the double
  // click sent a single form.
  expect(partes.map(({ name, filename, text }) => [name, filename ?? text])).toEqual([
    ['file', expect.stringMatching(/^dni_414_\d+\.jpg$/)],
    ['inscripcion_id', '414'],
    ['tipo', 'referencia_dni'],
    ['nombre', ''],
    ['documento', 'Y2345678Z'],
  ]);
  expect(await fotosGuardadas(page)).toEqual({ taken: 1, kept: 0 });
});

test('dashboard and roll say why they cannot load, and make do with bare answers', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(OFICINA);
  const HOY = `${ASISTENCIA}/sesiones-hoy`;
  // Faults on the same address are taken in order: the refusal serves one request, and the bare
  // answer serves the ones after it.
  platform.fault({ path: HOY, answer: refuse(403, 'x'), times: 1 });
  // The course number comes as text, and teacher, times and totals are missing. The dashboard
  // falls back to "Hola, Profesor", 0/0 students and a pending session that can still be opened.
  platform.fault({ path: HOY, answer: ok({ sesiones: [{ id_sesion: 4102, id_curso: '301' }] }) });
  platform.fault({ path: LISTA, answer: refuse(403, 'x'), times: 1 });
  // The record has no name and a state that the roll does not know. It has to be shown as
  // unmarked, still offering to mark the person present.
  platform.fault({ path: LISTA, answer: ok({ registros: [{ id_inscripcion: 411, estado: 'otro' }] }) });
  await app.open('/asistencia');
  await expect(page.getByText('No tienes un perfil de profesor vinculado.')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Hola, Profesor')).toBeVisible();
  await boton(page, /0\/0 alumnos.*Pendiente/).click();
  await expect(page.getByText('Error al cargar la sesion')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(boton(page, /Marcar presente/)).toBeVisible();
});

test('a new version asks before it takes the marks of a roll', async ({ app, page }) => {
  const updates = { enabled: true, available: true, checkMs: 20_000 };
  await app.prepare({ ...OFICINA, device: { ...EN_EL_AULA, updates } });
  await app.open(PASAR_LISTA);
  await boton(page, /Marcar presente a Alonso/).click();
  // The clock runs for exactly the interval between checks given above, so the update is found
  // after the mark has been made.
  await page.clock.runFor(20_000);
  // Its own question would lie above the pill.
  await boton(page, /^Hay novedades listas/).click();
  // Declining keeps the page as it was: the save button is still there, and with it the unsaved
  // mark.
  await page.getByRole('alertdialog', { name: 'Hay cambios sin guardar' }).getByText('Ahora no').click();
  await expect(boton(page, 'Guardar asistencia')).toBeVisible();
});
