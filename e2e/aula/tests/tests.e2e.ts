/*
 * Takes tests and evaluations in the player, from the first question to the result, with saves and
 * hand-ins that fail in various ways. Two kinds of run appear: tests that send all their answers
 * at the end to `/aula/test/finalizar`, and evaluations known to the platform by an id, whose
 * answers are saved one by one with PATCH before a separate finish. `responder` answers whatever
 * question is showing, and `evaluacion` puts a half-done evaluation into the fake platform. Timers
 * run on the page's controlled clock, counted from `NOW`.
 */
import type { Page } from '@playwright/test';

import { aula } from '../../../fake-api/areas/aula';
import { PREGUNTAS } from '../../../fake-api/areas/aula/banco';
import type { Platform } from '../../../fake-api/platform';
import { ALUMNA, lucia } from '../../support/alumna';
import { dobleToque } from '../../support/dobleToque';
import { boton } from '../../support/locators';
import { type App, expect, NOW, test } from '../../support/test';

const siguiente = (page: Page) => boton(page, 'Pregunta siguiente');
const finalizar = (page: Page) => boton(page, 'Finalizar');

/**
 * Answers the question on the screen rightly, or with its first wrong option if `bien` is false.
 * The page does not tell which option is right, so the question is looked up in the bank that the
 * fake platform uses; one that is not in there makes the helper throw.
 */
async function responder(page: Page, bien = true) {
  const grupo = page.getByRole('radiogroup');
  const enunciado = await grupo.getAttribute('aria-label');
  const textos = await grupo.getByRole('radio').allInnerTexts();
  // The wording alone may fit several questions, so the options must agree as well, in the order
  // shown.
  const pregunta = PREGUNTAS.find(
    (una) => una.enunciado === enunciado && una.opciones.every(({ texto }, i) => texto === textos[i]),
  )!;
  await grupo
    .getByRole('radio')
    .nth(pregunta.opciones.findIndex((una) => una.es_correcta === bien))
    .click();
}

/** An evaluation of five questions, opened so many seconds ago, whose first question is answered. */
function evaluacion(platform: Platform, segundos: number) {
  const preguntas = PREGUNTAS.filter(({ tema }) => tema === 12);
  // The stored answer is the right option of the first question, so an evaluation handed in
  // untouched scores 1 of 5, or 20%.
  const test = {
    id: 8100,
    pieza: 30204,
    inicio: new Date(NOW.getTime() - segundos * 1000).toISOString(),
    terminado: false,
    preguntas,
    respuestas: new Map([[1, preguntas[0]!.opciones.findIndex((una) => una.es_correcta)]]),
  };
  lucia(platform).evaluaciones.push(test);
  // This is the very object the platform holds, so a test can watch `terminado` change on it.
  return test;
}

/**
 * Leaves a test of three questions, one answered rightly, finished on the device but not
 * delivered. Whoever calls it decides how the network comes back; the result to expect is 1 of 3,
 * or 33%.
 */
async function terminarSinRed(app: App) {
  const { page } = app;
  await app.prepare(ALUMNA);
  await app.open('/test/player?categoria=1&modo=examen_dgt&n=3');
  await responder(page);
  await app.cutNetwork();
  await finalizar(page).click();
  // The first tap opens a dialog with a button of the same name. Two now match, and `last()` takes
  // the one in the dialog.
  await finalizar(page).last().click();
  await expect(page.getByText('Tus respuestas están guardadas')).toBeVisible();
}

test('an exam with one wrong and one unanswered question is handed in and corrected', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/practicar');
  const tarjeta = boton(page, /^Examen DGT/);
  // Tapped twice before the screen changes, it opens one test: a second one below would hand itself in empty.
  await tarjeta.evaluate((boton: HTMLElement) => [boton, boton].forEach((uno) => uno.click()));
  // Ten seconds of leeway, because the clock may have started before the check.
  await expect(page.getByRole('timer')).toHaveText(/^(30:00|29:5\d)$/);
  expect(platform.sent('GET', '/aula/test/preguntas')).toHaveLength(1);

  await app.open('/test/player?categoria=1&modo=examen_dgt&n=6');
  for (let i = 1; i <= 6; i++) {
    // Question 2 is answered wrongly and question 3 not at all: 5 of 6 answered, 4 of 6 right,
    // which is rounded to 67%.
    if (i !== 3) await responder(page, i !== 2);
    if (i < 6) await siguiente(page).click();
  }
  await expect(siguiente(page)).toBeDisabled();
  await finalizar(page).click();
  await expect(page.getByText('Has respondido 5 de 6 preguntas.')).toBeVisible();
  await expect(page.getByText('Quedan 1 sin responder')).toBeVisible();
  await finalizar(page).last().click();

  await expect(page.getByText('4/6')).toBeVisible();
  await expect(page.getByText('No superado · 67%')).toBeVisible();
  const [entrega] = platform.sent('POST', '/aula/test/finalizar');
  // The first miss sits at index 1, so the answers are sent in the order of the questions.
  expect(entrega!.body.preguntas.map((una: { acierto: boolean }) => una.acierto).indexOf(false)).toBe(1);
  // An unanswered question is sent too, with -1 for its option, and counts as a miss.
  expect(entrega!.body.preguntas[2]).toMatchObject({ respuesta_seleccionada: -1, acierto: false });
  expect(entrega!.body).not.toHaveProperty('modo_test');
  await boton(page, 'Terminar').click();
  await expect(page).toHaveURL(/\/practicar$/);
});

test('an evaluation goes on where it was left, and keeps the answers that could not be saved', async ({
  app,
  page,
  platform,
}) => {
  const test = evaluacion(platform, 90);
  await app.prepare(ALUMNA);
  await app.open('/test/player?testId=8100&curso=31&tema=302');
  // Opened 90 seconds ago with five minutes in all, so about 3:30 is left. The time runs from the
  // stored start, not from the moment the page opens.
  await expect(page.getByRole('timer')).toHaveText(/^3:[23]\d$/);
  await expect(page.getByRole('radio', { checked: true })).toHaveText('120 km/h.');
  await expect(boton(page, 'Corregir')).toBeHidden();

  platform.fault({ method: 'PATCH', path: '/aula/public-test/8100', drop: 'request' });
  await siguiente(page).click();
  await responder(page, false);
  // The same question is answered twice. The later choice replaces the earlier one, so the message
  // speaks of 1 unsaved answer, not 2.
  await responder(page);
  await finalizar(page).click();
  await finalizar(page).last().click();
  await expect(page.getByText(/^No se pudo guardar 1 respuesta\. Comprueba la conexión/)).toBeVisible();
  // The finish is held back while an answer is missing on the platform.
  expect(test.terminado).toBe(false);

  platform.heal();
  for (let i = 3; i <= 5; i++) {
    await siguiente(page).click();
    await responder(page);
  }
  await finalizar(page).click();
  await finalizar(page).last().click();
  // 100% needs all five answers, so the one that failed before must have been saved as well.
  await expect(page.getByText('Apto · 100%')).toBeVisible();
  await expect(boton(page, 'Volver al tema')).toBeVisible();
});

test('when the time is over, the test hands itself in with what is saved', async ({
  app,
  page,
  platform,
}) => {
  // With 270 of 300 seconds gone, 30 are left.
  evaluacion(platform, 270);
  platform.fault({ method: 'PATCH', path: '/aula/public-test/8100', answer: { status: 503 } });
  await app.prepare(ALUMNA);
  await app.open('/test/player?testId=8100&curso=31&tema=302');
  await siguiente(page).click();
  await responder(page);
  // The dialog is left open on purpose: the end of the time has to get past it and close it.
  await finalizar(page).click();
  await expect(page.getByText('¿Finalizar el test?')).toBeVisible();
  // Each second is set off by the render of the one before: the clock cannot jump to the end.
  await expect(async () => {
    await page.clock.runFor(1000);
    // `isVisible` looks once and does not wait, so a miss sends the loop round to advance the
    // clock by another second. The answer given here was never saved, so the score stays at 1 of
    // 5.
    expect(await page.getByText('No apto · 20%').isVisible()).toBe(true);
  }).toPass({ intervals: [50] });
  await expect(page.getByText('¿Finalizar el test?')).toBeHidden();
});

test('a finish whose answer is lost is repeated as it was, with a new student token', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/test/player?categoria=1&modo=tematico&tema=13&n=2&curso=31&temaCurso=303');
  await responder(page);
  // The platform has registered the test; only the answer to the app is lost. The repeat is
  // therefore recognised and reported as already registered.
  platform.fault({ method: 'POST', path: '/aula/test/finalizar', times: 1, drop: 'answer' });
  await finalizar(page).click();
  await finalizar(page).last().click();
  await expect(page.getByText('No se pudo finalizar el test.')).toBeVisible();

  // The retry now meets an expired token, so the app has to fetch a new one before the hand-in can
  // succeed.
  platform.of(aula).caducarTokens();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('(ya estaba registrado)')).toBeVisible();
  await expect(page.getByText('1/2')).toBeVisible();
  const [primera, ...otras] = platform.sent('POST', '/aula/test/finalizar');
  expect(primera!.body).toMatchObject({ modo_test: 'practica', tema_id: 13 });
  // The number of repeats is left open, since the expired token may cost one more. Each must carry
  // the body of the first.
  expect(otras.map(({ body }) => body)).toEqual(otras.map(() => primera!.body));
  // Retrying the finish must not load a fresh set of questions.
  expect(platform.sent('GET', '/aula/test/preguntas')).toHaveLength(1);
});

test('topics that could not be loaded are no empty list', async ({ app, page, platform }) => {
  platform.fault({ method: 'GET', path: '/aula/temas', answer: { status: 404 }, times: 1 });
  await app.prepare(ALUMNA);
  await app.open('/test/temas');
  // This button is there only if the failed load is shown as an error rather than as a list
  // without topics.
  await boton(page, 'Reintentar').click();
  await boton(page, /^Velocidad y distancias/).click();
  await expect(page.getByRole('timer')).toHaveText(/^(5:00|4:5\d)$/);
  expect(platform.sent('GET', '/aula/test/preguntas')[0]!.query).toMatchObject({
    categoria: '1',
    modo: 'tematico',
    tema: '12',
    n: '5',
  });
});

test('a test finished without coverage arrives later, although the app was closed meanwhile', async ({
  app,
  platform,
}) => {
  await terminarSinRed(app);

  platform.reach(true);
  await app.open('/aprende');
  // Nothing is tapped after the app has been opened again: the stored test has to go out by
  // itself. The poll waits for it to reach the platform.
  await expect.poll(() => lucia(platform).tests[0]).toMatchObject({ aciertos: 1, total: 3 });
});

test('a test that could not be handed in shows its result when the queue has delivered it', async ({
  app,
  page,
}) => {
  await terminarSinRed(app);
  await app.restoreNetwork();
  // Here the screen stays open, and the result has to replace the waiting message without a tap.
  await expect(page.getByText('No superado · 33%')).toBeVisible();
});

test('an evaluation warns once of a refused answer, and knows when a lost finish has ended it', async ({
  app,
  page,
  platform,
}) => {
  // Started just now, so the clock does not end the evaluation during the test.
  const test = evaluacion(platform, 0);
  platform.fault({ method: 'PATCH', path: '/aula/public-test/8100', answer: { status: 403 } });
  await app.prepare(ALUMNA);
  await app.open('/test/player?testId=8100&curso=31&tema=302');
  await siguiente(page).click();
  await responder(page);
  await finalizar(page).click();
  await finalizar(page).last().click();
  await expect(page.getByText(/^No se pudo guardar 1 respuesta/)).toBeVisible();
  expect(test.terminado).toBe(false);

  const path = '/aula/public-test/8100/finalizar';
  // Two faults on one path: the first finish is carried out and its answer lost, the next meets a
  // 409. The app must take that refusal as the end of the test and stop offering a retry.
  platform.fault({ path, times: 1, drop: 'answer' });
  platform.fault({ path, answer: { status: 409, body: { error: 'terminado' } } });
  // While the dialog is open two buttons are called "Finalizar", and a click on a locator with two
  // matches fails.
  await expect(page.getByRole('dialog')).toBeHidden();
  await finalizar(page).click();
  await finalizar(page).last().click();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('Este test ya está terminado.')).toBeVisible();
  await expect(boton(page, 'Reintentar')).toBeHidden();
});

test('the second tap on "Finalizar" does not leave the result', async ({ app, page }) => {
  await app.prepare(ALUMNA);
  await app.open('/test/player?categoria=1&modo=examen_dgt&n=2');
  await finalizar(page).click();
  const terminar = boton(page, 'Terminar');
  // The result appears with "Terminar" while the second tap is on its way. Were that tap taken,
  // the screen would close and the score of 0% would be gone.
  await dobleToque(page, boton(page.getByRole('dialog'), 'Finalizar'), terminar);
  await expect(page.getByText('No superado · 0%')).toBeVisible();
});
