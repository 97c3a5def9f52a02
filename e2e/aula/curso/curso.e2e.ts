/*
 * Takes a student through a course: pieces, article and topic are marked as learnt, an evaluation
 * is left and resumed, a course fails to open, and a video plays on a tablet. The marks are
 * checked twice, by the buttons on screen and by the requests that the fake platform received.
 * Lost requests and expired tokens are brought in halfway, and her work has to survive them. The
 * evaluation is answered from the same question bank that the platform uses, so that it is certain
 * to be passed.
 */
import { aula } from '../../../fake-api/areas/aula';
import { PREGUNTAS } from '../../../fake-api/areas/aula/banco';
import { ALUMNA, lucia } from '../../support/alumna';
import { boton } from '../../support/locators';
import { expect, TABLET, test } from '../../support/test';

test('a topic is studied piece by piece and marked', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open();
  await expect(page.getByText('Hola, Lucía')).toBeVisible();
  await expect(page.getByText('1 de 8 temas')).toBeVisible();
  await boton(page, 'Abrir el curso Teórica del permiso B').click();
  await expect(boton(page, 'Seguir con Velocidad y distancias')).toBeVisible();
  // The topic starts out as learnt, although its pieces can still be marked one by one.
  await boton(page, 'Tema 1: La vía y sus usuarios, aprendido').click();

  await boton(page, /^Teoría/).click();
  await expect(page.getByText('La calzada es solo la parte')).toBeVisible();
  await boton(page, 'Marcar como aprendido').click();
  await expect(boton(page, 'Aprendido')).toBeDisabled();
  await page.goBack();

  await boton(page, 'Artículo: Bicis y patinetes: cómo convivir').click();
  await expect(page.getByText('Patinete · 25 km/h')).toBeVisible();
  // The mark is stored, but the article cannot be read again: it stays under the reader's eyes.
  platform.fault({ method: 'GET', path: /articulo/, drop: 'request' });
  await boton(page, 'Marcar como aprendido').click();
  await expect(boton(page, 'Aprendido')).toBeDisabled();
  // The page's clock is moved on so that the failed reading gets as far as its notice, while the
  // article itself stays in place.
  await page.clock.runFor(5000);
  await expect(page.getByText('No se pudo actualizar.')).toBeVisible();
  await expect(page.getByText('Patinete · 25 km/h')).toBeVisible();
  await page.goBack();

  // A mark renews a student token that is refused.
  platform.of(aula).caducarTokens();
  // Unlearning comes first after the expiry, so it is the request that meets the refused token. It
  // does not appear in the list below, which holds the marks that were set.
  await boton(page, 'Desaprender').click();
  await boton(page, 'Marcar el tema como aprendido').click();
  await expect(boton(page, 'Desaprender')).toBeVisible();
  // What follows the last fixed part of the address names the kind and the number, as in
  // "pieza/30101". One entry for each mark shows that none was sent twice.
  expect(platform.sent('PUT', /aprendizaje/).map(({ path }) => path.split('/aprendizaje/')[1])).toEqual([
    'pieza/30101',
    'articulo/701',
    'tema/301',
  ]);
});

test('a topic is passed by its evaluation, also one left in the middle', async ({ app, page, platform }) => {
  await app.prepare(ALUMNA);
  await app.open();
  await boton(page, 'Sigue por aquí: Velocidad y distancias').click();
  await expect(boton(page, /^Teoría \(parte 2\)/)).toBeVisible();
  await boton(page, 'Hacer la evaluación').click();
  // The address gets its testId once the evaluation exists. Waiting for it keeps the fault below
  // for the answers and away from the start.
  await expect(page).toHaveURL(/testId=/);
  platform.fault({ method: 'PATCH', path: '/aula/public-test/:id', drop: 'request' });
  await page.getByRole('radio').last().click();
  await page.goBack();
  // The answer is tried twice and lost both times. Healing before that would let it through, and
  // there would be nothing left to recover.
  await expect.poll(() => platform.sent('PATCH', '/aula/public-test/:id').length).toBe(2);
  platform.heal();
  // The line is silent when the answer goes out again: the test opens without waiting for it.
  const silencio = platform.hold('PATCH', '/aula/public-test/:id');

  await boton(page, 'Hacer la evaluación').click();
  await expect(page.getByText('Tienes esta evaluación a medias.')).toBeVisible();
  // Inside this test the name stands for the stored evaluation and hides the imported function.
  // Its id proves that the same evaluation is resumed, and its questions give the order for the
  // loop.
  const test = lucia(platform).evaluaciones[0]!;
  await boton(page, 'Continuar el test').click();
  await expect(page).toHaveURL(new RegExp(`testId=${test.id}`));
  // The platform has not confirmed this answer yet, so the mark has to come from what the device
  // kept.
  await expect(page.getByRole('radio').last()).toBeChecked();
  silencio.release();

  // Each question is looked up in the bank by id and answered correctly, the first one too, which
  // replaces the option chosen earlier. After the last question there is no next one to go to.
  for (const pregunta of test.preguntas) {
    const correcta = PREGUNTAS.find(({ id }) => id === pregunta.id)!.opciones.find((una) => una.es_correcta)!;
    await page.getByText(correcta.texto, { exact: true }).click();
    if (pregunta !== test.preguntas.at(-1)) await boton(page, 'Pregunta siguiente').click();
  }
  await boton(page, 'Finalizar').click();
  // The confirmation has a button with the same name, so the search is limited to the dialog.
  await boton(page.getByRole('dialog'), 'Finalizar').click();
  await expect(page.getByText('Has superado la evaluación: el tema queda aprendido.')).toBeVisible();
  await boton(page, 'Volver al tema').click();
  await expect(page.getByText('Aprendido', { exact: true })).toBeVisible();
  await expect(boton(page, 'Repetir la evaluación')).toBeVisible();
  await expect(boton(page, 'Continuar el test')).toBeHidden();
});

test('a course that is not open says so; one that fails can be tried again', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare(ALUMNA);
  await app.open('/itinerario/32');
  // A course that is not open to her is reported as such, unlike the failed request below, which
  // offers a retry.
  await expect(page.getByText('Este curso no está disponible')).toBeVisible();

  platform.fault({ method: 'GET', path: '/aula/aprende/curso/31', answer: { status: 403 } });
  await app.open('/itinerario/31');
  // The home below asks for the course once it has its list: after the healing, that would take the button away.
  await expect(page.getByText('Hola, Lucía')).toBeAttached();
  await expect(boton(page, 'Reintentar')).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await expect(page.getByText('1 de 8 temas aprendidos')).toBeVisible();

  // Only the home lies behind a screen that was opened by its address.
  await boton(page, 'Salir').click();
  await expect(page).toHaveURL(/\/aprende$/);
});

test('on a tablet a video plays beside nothing else, in a column of readable width', async ({
  app,
  page,
}) => {
  await page.setViewportSize(TABLET);
  await app.prepare(ALUMNA);
  await app.open('/tema/301?curso=31');
  await boton(page, 'Vídeo: Las partes de la vía en un minuto').click();
  const video = page.locator('video');
  // A readyState above 1 means that the video has data for its current position. Its size is
  // measured after that, when the layout rests on the real picture.
  await expect
    .poll(() => video.evaluate((element: HTMLVideoElement) => element.readyState))
    .toBeGreaterThan(1);
  expect((await video.boundingBox())!.width).toBeLessThanOrEqual(820);

  // Looping keeps the video from coming to its end, where it would pause by itself and make the
  // check below pass for the wrong reason. Object.assign returns the element, so play can be
  // called on it directly.
  await video.evaluate((element: HTMLVideoElement) => Object.assign(element, { loop: true }).play());
  await boton(page, /^Teoría/).click();
  await expect(video).toHaveJSProperty('paused', true);
});
