/*
 * Plays flashcard reviews in the browser against a fake platform and checks what becomes of the
 * grades when answers are lost, refused or never come. Each test prepares the student, opens a
 * review, tells `platform` how to misbehave and taps through the cards. The outcome is read in two
 * places: on the screen, and in the platform's own record, where `platform.sent` lists the
 * requests and `repasadas` holds the cards it has counted.
 */
import type { Page } from '@playwright/test';

import { ALUMNA, lucia } from '../../support/alumna';
import { dobleToque } from '../../support/dobleToque';
import { boton } from '../../support/locators';
import { expect, test } from '../../support/test';

const NOTA = '/aula/flashcards/grade';
const RECHAZADO = 'No se ha podido guardar todo tu repaso.';

/**
 * Returns after the last tap on "Bien", not once the grades have arrived, so a test that then
 * changes the faults has to wait for the platform first.
 */
async function calificar(page: Page, cartas: number) {
  for (let i = 0; i < cartas; i++) {
    await boton(page, 'Mostrar respuesta').click();
    await boton(page, 'Bien').click();
  }
}

test('a card session in which one grade fails at first', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  // The grade arrives and only its answer is lost, so the app sends it again: five cards make six
  // requests, the first two with the same body.
  platform.fault({ method: 'POST', path: NOTA, times: 1, drop: 'answer' });
  for (let i = 1; i <= 5; i++) {
    await expect(page.getByRole('heading', { name: `Flashcards ${i}/5` })).toBeVisible();
    await boton(page, 'Mostrar respuesta').dblclick({ position: { x: 20, y: 20 } });
    await boton(page, i === 2 ? 'Otra vez' : 'Bien').click();
  }
  // One "Otra vez" among five cards leaves 4 of 5, hence 80%.
  await expect(page.getByText('5 cartas · 80% acierto · 1 min')).toBeVisible();
  const notas = platform.sent('POST', NOTA).map(({ body }) => body);
  expect(notas).toHaveLength(6);
  expect(notas[1]).toEqual(notas[0]);
  expect(platform.sent('POST', '/aula/flashcards/session/finish')[0]!.body).toMatchObject({ tema: 13 });

  await boton(page, 'Terminar').click();
  await app.open('/flashcards/1?tema=13');
  await expect(page.getByText('¡Sin cartas pendientes!')).toBeVisible();
});

test('a card graded without coverage does not come again', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  await expect(page.getByRole('heading', { name: 'Flashcards 1/5' })).toBeVisible();
  platform.reach(false);
  await boton(page, 'Mostrar respuesta').click();
  await boton(page, 'Bien').click();
  await expect(page.getByRole('heading', { name: 'Flashcards 2/5' })).toBeVisible();
  platform.reach(true);
  // The slowed grade is still under way when the reloaded page asks for its cards; 1/4 shows that
  // the graded card is left out all the same.
  platform.fault({ method: 'POST', path: NOTA, wait: 800 });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Flashcards 1/4' })).toBeVisible();
});

test('a refused grade is told on the last view, and one that keeps failing holds up no other', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  platform.fault({ path: NOTA, times: 1, answer: { status: 403 } });
  await calificar(page, 3);
  // One of three grades was refused, so two count. Without this wait, the 500 set next could hit
  // one of these three.
  await expect.poll(() => lucia(platform).repasadas.size).toBe(2);
  platform.fault({ path: NOTA, answer: { status: 500 } });
  await calificar(page, 2);

  await expect(page.getByText('2 cartas · 100% acierto')).toBeVisible();
  await expect(page.getByText(RECHAZADO)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  // A failing grade may be sent more than once, so distinct cards are counted, not requests.
  expect(new Set(platform.sent('POST', NOTA).map(({ body }) => body.pregunta_id)).size).toBe(5);

  platform.heal();
  await boton(page, 'Reintentar').click();
  // The two counted earlier plus the two that met a 500; the one refused with 403 stays out.
  await expect.poll(() => lucia(platform).repasadas.size).toBe(4);
  await expect(boton(page, 'Terminar')).toBeVisible();
  await expect(boton(page, 'Reintentar')).toBeHidden();
  expect(platform.sent('POST', '/aula/flashcards/session/finish')).toHaveLength(1);
});

test('whoever leaves a review early is told of a refused grade all the same', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards');
  await boton(page, /Empezar repaso/).click();
  platform.fault({ path: NOTA, times: 1, answer: { status: 403 } });
  await calificar(page, 2);
  await expect.poll(() => lucia(platform).repasadas.size).toBe(1);
  await page.goBack();
  await expect(page.getByText(RECHAZADO)).toBeVisible();
});

test('on a silent line the next card comes at once, and a second tap does not reveal it', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/flashcards/1?tema=13');
  // The line is not released in this test, so reaching card 3 after two grades proves that the app
  // does not wait for an answer.
  platform.hold('POST', NOTA);
  await calificar(page, 1);
  await boton(page, 'Mostrar respuesta').click();
  await dobleToque(page, boton(page, 'Bien'), boton(page, 'Mostrar respuesta'));
  await expect(page.getByRole('heading', { name: 'Flashcards 3/5' })).toBeVisible();
});
