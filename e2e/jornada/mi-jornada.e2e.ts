/*
 * Covers clocking in and out on the work day screen, above all when the platform cannot be reached
 * or refuses. A tap that cannot be delivered waits in a queue on the phone, and the screen has to
 * combine that queue with what the platform reports. Tests change the platform's state, hold or
 * fail its answers, and move the page's clock, which starts on 10 March 2026 at 10:00. Several of
 * them let the screen load first and cut the network afterwards, so the order of these steps
 * matters.
 */
import type { Page } from '@playwright/test';

import { jornada } from '../../fake-api/areas/jornada';
import { ok, refuse } from '../../fake-api/http';
import { boton } from '../support/locators';
import { expect, NOW, test } from '../support/test';

const FICHAJES = '/mobile/personal/fichajes';
/**
 * Goes from the label up to its grandparent, so the text read is label and value together, such as
 * "Semana7 h 37 m".
 */
const total = (page: Page, label: string) => page.getByText(label, { exact: true }).locator('../..');

test.beforeEach(({ app }) => app.prepare({ as: 'profesor@kovri.test' }));

test('an exit tapped the moment the platform is back arrives after its queued entry', async ({
  app,
  page,
  platform,
}) => {
  await app.open('/mi-jornada');
  await expect(page.getByText('Todavía no has fichado hoy')).toBeVisible();
  await expect(total(page, 'Semana')).toHaveText('Semana7 h 37 m');
  await app.cutNetwork();
  // The double tap must count as one entry: a single pending tap is reported later, and a single
  // entry is sent.
  await boton(page, 'Fichar entrada').dblclick();
  await expect(
    page.getByText('Entrada guardada sin conexión: se sincronizará al recuperar red'),
  ).toBeVisible();
  await expect(page.getByText('Dentro desde 10:00')).toBeVisible();

  // After a restart without coverage, the queued tap is all there is.
  await page.clock.setSystemTime(new Date('2026-03-10T13:08:00+01:00'));
  await app.open('/mi-jornada');
  await app.cutNetwork();
  await expect(page.getByText('1 fichaje pendiente de sincronizar')).toBeVisible();
  // The total comes from a reading of the platform, which is missing here, so a dash stands in its
  // place while the queued tap is still reported.
  await expect(total(page, 'Hoy')).toHaveText('Hoy—');

  // Keeps the queued entry under way while the exit is tapped. The exit has to line up behind it,
  // otherwise it could arrive first and find no open entry.
  const linea = platform.hold('POST', FICHAJES);
  platform.reach(true);
  await boton(page, 'Fichar salida').click();
  await expect(page.getByText('Guardado en el móvil: se sincronizará en breve')).toBeVisible();
  linea.release();
  // From 10:00 to 13:08 makes 3 h 8 m.
  await expect(total(page, 'Hoy')).toHaveText('Hoy3 h 8 m');
  await expect(page.getByText('10:00 — 13:08')).toHaveCount(1);
  await expect(page.getByText(/de sincronizar/)).toHaveCount(0);
  // The exit is marked as not online too, although the platform was already back, because it went
  // through the queue.
  expect(platform.sent('POST', FICHAJES).map(({ body, status }) => [body.tipo, body.online, status])).toEqual(
    [
      ['entrada', false, 200],
      ['salida', false, 200],
    ],
  );
});

test('a live tap is registered, and a refused one is told and not kept', async ({ app, page, platform }) => {
  // These are the fake's live collections, so adding to or clearing them changes its later
  // answers.
  const { tramos, sujetos } = platform.of(jornada);
  tramos.push({ userId: 2, entrada: new Date('2026-03-06T19:30:00+01:00'), salida: null });
  await app.open('/mi-jornada');
  await expect(
    page.getByText('Tienes la jornada del 06/03/2026 abierta desde las 19:30 — pide la corrección a RRHH'),
  ).toBeVisible();

  // Clocked in at the office's computer meanwhile.
  tramos.push({ userId: 2, entrada: NOW, salida: null });
  // The platform already has an open entry that this screen does not know of. The refusal must
  // refresh the state, which makes the exit available for the next tap.
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('Ya tienes una entrada abierta: actualizo tu estado')).toBeVisible();
  await boton(page, 'Fichar salida').click();
  await expect(page.getByText('Salida registrada')).toBeVisible();
  // Index 0 is the refused entry. The time carries the local offset, and its seconds are left open
  // because the clock may run on.
  expect(platform.sent('POST', FICHAJES)[1]!.body).toEqual({
    clientUuid: expect.stringMatching(/^[\da-f-]{36}$/),
    tipo: 'salida',
    horaPulsacion: expect.stringMatching(/^2026-03-10T10:00:\d\d\+01:00$/),
    online: true,
  });

  // From here on the platform refuses this user's taps. The screen must stay at Fuera, as a
  // refused tap may not count as an entry.
  sujetos.clear();
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('No estás sujeto a registro de jornada')).toBeVisible();
  await expect(page.getByText('Fuera', { exact: true })).toBeVisible();

  // A failed reading offers a retry, while the answer sujeto: false is a valid state with its own
  // text; the two must not be mixed up.
  await app.open('/mi-jornada');
  await expect(page.getByText('No se pudo cargar tu jornada')).toBeVisible();
  platform.fault({ method: 'GET', path: FICHAJES, answer: ok({ sujeto: false }) });
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Sin registro de jornada', { exact: true })).toBeVisible();
});

test('a queued tap is sent from any screen, and told before it is given up', async ({
  app,
  page,
  platform,
}) => {
  // The two faults apply in turn: one 503, which leaves the tap in the queue, then a 422 for each
  // further attempt.
  platform.fault({ method: 'POST', path: FICHAJES, answer: refuse(503, 'caida'), times: 1 });
  platform.fault({ method: 'POST', path: FICHAJES, answer: refuse(422, 'mes_cerrado') });
  await app.open('/mi-jornada');
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('Guardado en el móvil: se sincronizará en breve')).toBeVisible();

  // Another screen is opened on purpose, to show that sending does not depend on the work day
  // screen.
  await app.open('/alumnos');
  // Each round moves the clock on by two minutes and one second and looks briefly for the message.
  // The short timeout makes a round without it fail quickly, so the next can start.
  await expect(async () => {
    await page.clock.fastForward('02:01');
    await expect(page.getByText('No se pudo registrar tu entrada del 10/03/2026 a las 10:00.')).toBeVisible({
      timeout: 300,
    });
  }).toPass({ intervals: [0] });
  // The tap is given up after the fifth 422; the earlier 503 is not among them.
  expect(platform.sent('POST', FICHAJES).filter(({ status }) => status === 422)).toHaveLength(5);
});

test('a first read that left before a queued tap arrived does not undo it', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ method: 'POST', path: FICHAJES, answer: refuse(503, 'caida') });
  await app.open('/mi-jornada');
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('1 fichaje pendiente de sincronizar')).toBeVisible();

  // Counted before reopening, so the poll below can tell the new reading from earlier ones.
  const lecturas = platform.sent('GET', FICHAJES).length;
  // This answer says fuera, which was true when the reading left but no longer is once the queued
  // entry has arrived.
  const linea = platform.hold('GET', FICHAJES, ok({ sujeto: true, estado: 'fuera' }));
  await app.open('/mi-jornada');
  await expect.poll(() => platform.sent('GET', FICHAJES).length).toBeGreaterThan(lecturas);
  await expect(total(page, 'Hoy')).toHaveText('Hoy—');
  platform.heal();
  // The weekly figure can only come from a newer reading. The outdated one is released after it
  // and must not turn the state back to outside.
  await expect(total(page, 'Semana')).toHaveText('Semana7 h 37 m');
  linea.release();
  await expect(page.getByText('Dentro desde 10:00')).toBeVisible();
});

test('without coverage too, a new day begins outside, whatever waits from the day before', async ({
  app,
  page,
}) => {
  await app.open('/mi-jornada');
  await expect(total(page, 'Semana')).toHaveText('Semana7 h 37 m');
  await app.cutNetwork();
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('Dentro desde 10:00')).toBeVisible();

  await app.takeUpAt(new Date('2026-03-11T08:00:00+01:00'));
  await expect(page.getByText('Fuera', { exact: true })).toBeVisible();
  // The week's figure was read the day before, so it may not be shown as current on the new day.
  await expect(total(page, 'Semana')).toHaveText('Semana—');
  await boton(page, 'Fichar entrada').click();
  await expect(page.getByText('Dentro desde 08:00')).toBeVisible();
  // The entry from yesterday still waits, yet it did not block today's: one tap is pending for
  // each day.
  await expect(page.getByText('2 fichajes pendientes de sincronizar')).toBeVisible();
});
