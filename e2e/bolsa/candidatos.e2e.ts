/*
 * Exercises the list of candidates waiting for an instructor: confirming, undoing, passing,
 * deadlines, polling and notifications. The tests compare the list on the screen with the count on
 * two badges and with the requests that reached the fake platform. Several hold an answer back or
 * stop the page's clock, to place a tap exactly between two states. The demo data starts with
 * three pending candidates, and the expected counts follow from that.
 */
import type { Page } from '@playwright/test';

import { bolsa } from '../../fake-api/areas/bolsa';
import { expect, test } from '../support/test';
import { abrir, BOLSA, boton, grupo, pestana } from './pasos';

const CANDIDATOS = `${BOLSA}/candidatos`;
/**
 * `:id` stands for any candidate, so one pattern serves to hold requests and to count them.
 */
const CONFIRMAR = `${CANDIDATOS}/:id/confirmar`;
const PASAR = `${CANDIDATOS}/:id/pasar`;

/**
 * Both the segment and the main tab carry the number, and they must agree after each change.
 */
async function pendientes(page: Page, cuantos: number) {
  await expect(pestana(page, `Candidatos, ${cuantos} pendientes`)).toBeVisible();
  await expect(pestana(page, 'Bolsa')).toContainText(String(cuantos));
}

async function confirmar(page: Page, nombre: string) {
  await boton(page, `Confirmar a ${nombre}`).click();
  await boton(page, 'Confirmar').click();
}

test('confirming, undoing and passing, with the badges following', async ({ app, page, platform }) => {
  await abrir(app, '/bolsa?seccion=candidatos');
  await expect(grupo(page, 'Candidato Maite, permiso B, urgente, quedan 3 h')).toContainText(
    'Pamplona · mañanas y tardes · quiere empezar cuanto antes',
  );
  await expect(grupo(page, 'Candidato Javier')).toContainText('Adscrito a Autoescuela Faro · 29 € · VIP');
  await pendientes(page, 3);
  // Cancelling must send nothing. The list of requests further down, which holds one confirmation
  // alone, proves it.
  await boton(page, 'Confirmar a Javier').click();
  await boton(page, 'Cancelar').click();

  // With the answer held back, the first candidate's buttons are locked, and a tap on another
  // candidate is dropped as well.
  const linea = platform.hold('POST', CONFIRMAR);
  await confirmar(page, 'Maite');
  await expect(boton(page, 'Pasar de Maite')).toBeDisabled();
  await boton(page, 'Pasar de Javier').click();
  linea.release();
  await expect(boton(page, 'Llamar a Maite Etxeberria Goñi')).toContainText('648 21 07 35');
  await expect(page.getByText('Reserva hasta mañana a las 10:00. Si no firma antes')).toBeVisible();
  // The pattern covers each POST below the path, so a pass sent during the wait would show up too.
  expect(platform.sent('POST', /bolsa/).map(({ path, body }) => [path, body])).toEqual([
    [`${CANDIDATOS}/21/confirmar`, {}],
  ]);

  const answer = { status: 500 };
  // The first undo fails once. The button has to survive the error, since the next step taps it
  // again.
  platform.fault({ path: `${BOLSA}/contratos/:id/deshacer`, answer, times: 1 });
  await boton(page, 'Deshacer la confirmación').click();
  await expect(page.getByText('No se ha podido deshacer')).toBeVisible();
  await boton(page, 'Deshacer la confirmación').click();
  await expect(page.getByText('Confirmación deshecha. El alumno vuelve a la lista.')).toBeVisible();
  await expect(page.getByText('¡Match!')).toBeHidden();
  // The undone confirmation gives the candidate back to both badges.
  await pendientes(page, 3);

  await boton(page, 'Pasar de Maite').click();
  await expect(page.getByText('Has pasado de Maite')).toBeVisible();
  await pendientes(page, 2);
  await confirmar(page, 'Nerea');
  await boton(page, 'Listo').click();
  await pendientes(page, 1);
});

test('the second tap on "Pasar" does not pass the candidate who moves up', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=candidatos');
  // A trial waits until the button could be clicked, but does not click it. Any settling is thus
  // over before the clock stops.
  await boton(page, 'Pasar de Maite').click({ trial: true });
  // The page's time stands still from here, so a lock that the app sets for a moment cannot run
  // out between the two taps, however slow the machine is.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 2000);
  await boton(page, 'Pasar de Maite').click();
  await expect(grupo(page, 'Candidato Maite')).toBeHidden();
  // `force` skips the wait for a button that is ready. Without it the tap would be put off until
  // the candidate could be passed, and would prove nothing.
  await boton(page, 'Pasar de Javier').click({ force: true });
  await page.clock.resume();
  await boton(page, 'Pasar de Nerea').click();
  await expect(page.getByText('Has pasado de Nerea')).toBeVisible();
  // The first and the last pass count; the forced one between them was ignored.
  expect(platform.sent('POST', PASAR)).toHaveLength(2);
});

test('the second tap on "Listo" does not pass a candidate behind the match', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=candidatos');
  await confirmar(page, 'Maite');
  await expect(grupo(page, 'Candidato Maite')).toBeHidden();
  await boton(page, 'Listo').click({ trial: true });
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 2000);
  await boton(page, 'Listo').click();
  // With the clock stopped, the closing of the match needs its 250 ms handed to it, and the tap
  // follows at once.
  await page.clock.runFor(250);
  await expect(boton(page, 'Listo')).toBeHidden();
  await boton(page, 'Pasar de Javier').click({ force: true });
  await page.clock.resume();
  await boton(page, 'Pasar de Nerea').click();
  await expect(page.getByText('Has pasado de Nerea')).toBeVisible();
  expect(platform.sent('POST', PASAR)).toHaveLength(1);
});

test('a candidate who is gone leaves the list, and a lack of coverage takes nothing away', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app, '/bolsa?seccion=candidatos');
  await pendientes(page, 3);
  // Changed on the platform only: the page still shows three candidates and learns of the loss
  // from the refused confirmation.
  platform.of(bolsa).candidatos[0]!.pendiente = false;
  await confirmar(page, 'Maite');
  await expect(page.getByText('Este candidato ya no está disponible')).toBeVisible();
  await expect(grupo(page, 'Candidato Maite')).toBeHidden();
  await pendientes(page, 2);

  await app.cutNetwork();
  await boton(page, 'Pasar de Javier').click();
  await expect(page.getByText('Sin conexión. Inténtalo de nuevo.')).toBeVisible();
  // The reload of the list fails too, which takes longer than a usual wait. The badge must keep
  // its last known number rather than drop to zero.
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible({ timeout: 15_000 });
  await pendientes(page, 2);

  // The deadline passes on the device alone, without the network: the candidate stays in the list
  // but can no longer be confirmed.
  await page.clock.fastForward('11:00:00');
  await expect(grupo(page, 'Candidato Javier')).toContainText('Vencida');
  await expect(boton(page, 'Confirmar a Javier')).toBeDisabled();
});

test('candidates are polled in any segment, but not under another screen', async ({
  app,
  page,
  platform,
}) => {
  await abrir(app);
  await pendientes(page, 3);
  platform.of(bolsa).candidatos[0]!.pendiente = false;
  // Just over a minute, enough for the next poll to fall due.
  await page.clock.fastForward(61_000);
  await expect(pestana(page, 'Candidatos, 2 pendientes')).toBeVisible();

  await boton(page, 'Nueva oferta').click();
  await expect(boton(page, 'Publicar oferta')).toBeVisible();
  // Taken once the form is up, so that requests made on the way there are not held against it.
  const antes = platform.sent('GET', CANDIDATOS).length;
  await page.clock.fastForward(61_000);
  await boton(page, 'Atrás').click();
  await pestana(page, 'Reputación').click();
  await expect(page.getByText('Puedes publicar hasta Gold')).toBeVisible();
  expect(platform.sent('GET', CANDIDATOS)).toHaveLength(antes);
});

test('each notification opens the candidates again', async ({ app, page }) => {
  await abrir(app);
  // The segment is changed before each notification, so the candidates can only come back through
  // the tap. The second round shows that a notification with a new id works after an earlier one
  // was handled.
  for (const id of ['a', 'b']) {
    await pestana(page, 'Contratos').click();
    await expect(page.getByText('4 vivos')).toBeVisible();
    await app.device('push-messages', { tap: { id, data: { tipo: 'bolsa_candidatura' } } });
    await expect(grupo(page, 'Candidato Maite')).toBeVisible();
  }
});

test('a match that comes under another tab waits for the return', async ({ app, page, platform }) => {
  await abrir(app, '/bolsa?seccion=candidatos');
  const linea = platform.hold('POST', CONFIRMAR);
  await confirmar(page, 'Maite');
  await pestana(page, 'Alumnos').click();
  linea.release();
  // The badge falling to 2 proves that the answer has arrived. Only then does the missing match
  // mean that it is being kept for later.
  await expect(pestana(page, 'Bolsa')).toContainText('2');
  await expect(page.getByText('¡Match!')).toBeHidden();
  await pestana(page, 'Bolsa').click();
  await expect(page.getByText('¡Match!')).toBeVisible();
});
