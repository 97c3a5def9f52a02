/*
 * Journeys over a student's assessment card, where an instructor raises levels by tapping and
 * writes private notes. The page shows a change before the platform has answered, so the journeys
 * hold or refuse the answers and check what remains on screen and what was stored. The small
 * locators at the top find an item by its group and a level by the value it shows, which makes
 * every click depend on the state before it.
 */
import type { Page } from '@playwright/test';

import { alumnos } from '../../fake-api/areas/alumnos';
import { dobleToque } from '../support/dobleToque';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

/**
 * The pattern covers both ways to a card, by enrolment and by inscription, so one fault or count
 * serves both.
 */
const FICHA = '/mobile/profesor/:tipo/:id/ficha';
const EVALUAR = '/mobile/profesor/:tipo/:id/ficha-evaluar';
const NEGADO = { status: 403, body: { error: 'La asignación ha terminado' } };

const editor = (page: Page) => page.getByPlaceholder('Nota privada (solo la ven los profesores)');
const apartado = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
/**
 * The value is part of the button's name, so this finds the button only while it shows that level.
 * Clicking level 1 therefore waits until the tap on level 0 has taken effect.
 */
const nivel = (page: Page, name: string, valor: number) =>
  boton(apartado(page, name), `Valoración ${valor} de 5. Toca para subir.`);

test.beforeEach(({ app }) => app.prepare({ as: 'profesor@kovri.test' }));

test('quick taps end at the last level, and a refused note comes back into its editor', async ({
  app,
  page,
  platform,
}) => {
  await app.open('/alumnos');
  await boton(page, /Hugo Prieto Lara/).click();
  await expect(page.getByText('1 de 21 ítems dominados')).toBeVisible();
  await boton(page, /4 · Vías interurbanas/).click();
  await expect(apartado(page, 'Trazado de curvas')).toBeInViewport();

  // All four taps fall while the first answer is held, so the levels on screen must rise without
  // waiting for the platform.
  const lenta = platform.hold('POST', EVALUAR);
  for (const valor of [0, 1, 2, 3]) await nivel(page, 'Adelantamientos', valor).click();
  await expect(page.getByText('10% dominado')).toBeAttached();
  // One post only: the later values wait their turn, so that an older one cannot overtake them.
  await expect.poll(() => platform.sent('POST', EVALUAR)).toHaveLength(1);
  // The hold is lifted for the posts to come before the pending one is released, or the next in
  // the queue would be held as well.
  platform.heal();
  lenta.release();
  await expect
    .poll(() => platform.sent('POST', EVALUAR).filter(({ status }) => status === 200))
    .toHaveLength(4);
  // Every tap is sent, in order: 1, 2, 3, 4.
  expect(
    platform.sent('POST', '/mobile/profesor/matricula/5020/ficha-evaluar').map(({ body }) => body),
  ).toEqual([1, 2, 3, 4].map((valor) => ({ apartado: 'adelantamiento', bloque: 4, valor })));
  const guardado = () => platform.of(alumnos).valoresDe(502).adelantamiento;
  expect(guardado()?.valor).toBe(4);

  const lapiz = boton(apartado(page, 'Adelantamientos'), /nota privada$/);
  platform.fault({ path: EVALUAR, answer: NEGADO, times: 1 });
  await lapiz.click();
  await editor(page).fill(' Mira tarde el espejo. ');
  await boton(page, 'Guardar').click();
  await expect(page.getByText('La asignación ha terminado')).toBeVisible();
  // The refused text comes back already trimmed, and can be saved again without typing.
  await expect(editor(page)).toHaveValue('Mira tarde el espejo.');
  await boton(page, 'Guardar').click();
  await expect(page.getByText('Nota privada guardada')).toBeVisible();
  await expect(editor(page)).toBeHidden();
  expect(guardado()).toEqual({ valor: 4, comentario_privado: 'Mira tarde el espejo.' });

  await lapiz.click();
  await editor(page).clear();
  await dobleToque(page, boton(page, 'Guardar'), nivel(page, 'Adelantamientos', 4));
  // An emptied note is stored as null, and the level has to stay at 4 through the double tap.
  await expect.poll(guardado).toEqual({ valor: 4, comentario_privado: null });
});

test('a failed refetch leaves the card and its editor, and a note that fails after leaving waits', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ path: FICHA, answer: NEGADO, times: 1 });
  await app.open('/alumno/501');
  await expect(page.getByText('No se pudo cargar la ficha')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await boton(page, /1 · Conocimiento del vehículo/).click();
  await boton(apartado(page, 'Embrague'), 'Añadir nota privada').click();
  await editor(page).fill('Lo suelta de golpe');

  // Without a number of times, every later load of the card is refused, while the card already on
  // screen must stay.
  platform.fault({ path: FICHA, answer: NEGADO });
  platform.fault({ path: EVALUAR, drop: 'request', times: 1 });
  await nivel(page, 'Comprobaciones previas', 5).click();
  await expect(page.getByText('No se pudo guardar la evaluación')).toBeVisible();
  await expect(page.getByText('No se pudo actualizar.').last()).toBeVisible();
  // The refused tap is undone: the level returns to 5.
  await expect(nivel(page, 'Comprobaciones previas', 5)).toBeVisible();
  await expect(editor(page)).toHaveValue('Lo suelta de golpe');
  // A tap on the highest level starts again at 1.
  expect(platform.sent('POST', EVALUAR)[0]!.body.valor).toBe(1);

  // The refusal arrives only after the instructor has left the card, so the message has to appear
  // outside the editor.
  const callada = platform.hold('POST', EVALUAR, NEGADO);
  await boton(page, 'Guardar').click();
  await boton(page, 'Volver').click();
  callada.release();
  await expect(page.getByText('La asignación ha terminado')).toBeVisible();
  // The note belongs to an item reached through block 1, yet it is found again on entering by
  // block 3.
  await boton(page, /3 · Maniobras/).click();
  await expect(editor(page)).toHaveValue('Lo suelta de golpe');
});

test("a note's buttons stay in sight when the keyboard takes its room", async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await app.open('/ficha/701');
  await boton(page, /Bloque 1/).click();
  await boton(apartado(page, 'Embrague'), 'Añadir nota privada').click();
  await expect(boton(page, 'Guardar')).toBeInViewport({ ratio: 1 });
  // The height lost, from 640 to 340, stands for the keyboard. A ratio of 1 demands that the
  // button and the editor be wholly in view.
  await page.setViewportSize({ width: 320, height: 340 });
  await expect(boton(page, 'Guardar')).toBeInViewport({ ratio: 1 });
  await expect(editor(page)).toBeInViewport({ ratio: 1 });
});

test("another instructor's student is read only, and an id that is none asks for nothing", async ({
  app,
  page,
  platform,
}) => {
  // The id is refused as a whole instead of being read as 711, and no card is requested.
  await app.open('/ficha/711abc');
  await expect(page.getByText('Ficha no válida.')).toBeVisible();
  expect(platform.sent('GET', FICHA)).toEqual([]);

  platform.of(alumnos).valoresDe(511).glorietas = { valor: 2, comentario_privado: 'Duda al entrar' };
  await app.open('/ficha/711');
  await expect(page.getByText('Solo lectura — sin asignación activa')).toBeVisible();
  await expect(boton(page, 'Valoración')).toHaveCount(0);
  await boton(page, /Bloque 2/).click();
  await expect(page.getByText('Duda al entrar')).toBeVisible();
  // The level can be seen but not tapped, and the note is shown without a way to edit it.
  await expect(nivel(page, 'Glorietas', 2)).toBeDisabled();
  await expect(boton(page, /nota privada$/)).toHaveCount(0);
  expect(platform.sent('GET', '/mobile/profesor/inscripcion/711/ficha')).toHaveLength(1);
});
