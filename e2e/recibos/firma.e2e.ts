/*
 * Tests the page on which a receiver signs a receipt through a link, without an account. The token
 * in the address decides which receipt is loaded, and signing sends a drawn image to the same
 * path. Held and faulty answers show that a refusal can be repeated and that nothing of one link
 * carries over to the next.
 */
import type { Page } from '@playwright/test';

import { ok, refuse } from '../../fake-api/http';
import { firmar } from '../support/firma';
import { expect, test } from '../support/test';
import { boton, OFICINA, responder, TOKEN } from './pasos';

const FIRMA = '/recibos/firma/:token';

/** Another link reaches the app while it runs. */
const llegaEnlace = (page: Page, token: string) =>
  page.evaluate((address) => {
    // `pushState` changes the address without an event, so `popstate` is sent by hand for the
    // router to notice. The page is not reloaded and keeps its state, which is what these tests
    // need.
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, `/firma/${token}`);

test('a receiver without an account signs, after a refusal, and the office sees it', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare();
  await app.open(`/firma/${TOKEN}`);
  for (const dato of ['Andrés Vega Ríos', '*****321X', '09/03/2026', '300,00'])
    await expect(page.getByText(dato)).toBeVisible();

  const rechazo = platform.hold('POST', FIRMA, refuse(400, 'NO_VALIDA', { message: 'La firma es ilegible' }));
  await firmar(page);
  await expect(page.getByText('Enviando firma...')).toBeVisible();
  rechazo.release();
  await responder(page, 'La firma es ilegible');

  platform.heal();
  await boton(page, 'Borrar').click();
  await firmar(page);
  await expect(page.getByText('Recibo Firmado')).toBeVisible();
  await responder(page, 'Firma registrada', 'Cerrar');
  await expect(page).toHaveURL(/\/login$/);
  // Both attempts, the refused and the accepted one, must carry a PNG and no authorization header.
  expect(platform.sent('POST', FIRMA).map(({ headers, body }) => [headers.authorization, body])).toEqual(
    Array(2).fill([undefined, { firma: expect.stringMatching(/^data:image\/png;base64,/) }]),
  );

  // The same browser now becomes the office, whose list must show the new state.
  await app.prepare(OFICINA);
  await app.open('/recibos');
  await expect(boton(page, /^#2026-0045/)).toContainText('Firmado');
});

test('each link starts anew: malformed, unknown, signed, failing and good', async ({
  app,
  page,
  platform,
}) => {
  await app.prepare();
  await app.open('/firma/corto');
  await expect(page.getByText('Token de firma no válido')).toBeVisible();
  // A token of this form is turned down by the app itself, before any request.
  expect(platform.sent('GET', FIRMA)).toEqual([]);

  await llegaEnlace(page, 'nadie-conoce-este-enlace');
  await expect(page.getByText('Recibo no encontrado o enlace expirado')).toBeVisible();

  // Whoever signed an empty form would confirm having received 0,00 €.
  platform.fault({ path: FIRMA, times: 1, answer: ok({ ok: true }) });
  await llegaEnlace(page, TOKEN);
  await expect(page.getByText('Error al cargar los datos del recibo')).toBeVisible();

  await llegaEnlace(page, 'demo-firma-recibo-903');
  await expect(page.getByText('Recibo Firmado')).toBeVisible();

  // The failure follows a signed receipt, so the app has to show the error and not what it loaded
  // last.
  platform.fault({ path: FIRMA, times: 1, answer: refuse(500, 'CAIDA') });
  await llegaEnlace(page, TOKEN);
  await expect(page.getByText('Error al cargar los datos del recibo')).toBeVisible();

  await llegaEnlace(page, 'demo-firma-recibo-904');
  await expect(page.getByText('Pilar Nieto Campos')).toBeVisible();
  const envio = platform.hold('POST', FIRMA);
  await firmar(page);
  await expect(page.getByText('Enviando firma...')).toBeVisible();

  // Pilar's signature arrives while Andrés has his receipt open.
  await llegaEnlace(page, TOKEN);
  await expect(page.getByText('Andrés Vega Ríos')).toBeVisible();
  // Listening starts before the release, or the answer could pass unseen. Only after it has
  // arrived does the untouched form below prove anything.
  const respuesta = page.waitForResponse((response) => response.request().method() === 'POST');
  envio.release();
  await respuesta;
  await expect(page.getByText('Dibuje su firma en el recuadro superior')).toBeVisible();
  await expect(page.getByText(/Recibo Firmado|Firma registrada|Enviando firma/)).toBeHidden();
});
