/*
 * Tests the office's work on receipts: resetting, voiding, deleting and sharing the link to sign.
 * `responder` answers the dialogs by their text and button, and the platform's data and requests
 * prove what really happened. Several tests hold an answer or click twice, to catch actions that
 * run twice or end on the wrong screen.
 */
import type { Page } from '@playwright/test';

import { recibos } from '../../fake-api/areas/recibos';
import { ok, refuse } from '../../fake-api/http';
import { texto } from '../support/locators';
import { expect, test } from '../support/test';
import { boton, OFICINA, responder, TOKEN } from './pasos';

const RECIBO = '/mobile/recibos/:id';

/**
 * Matches the beginning of the name only, since the rest of a row changes with its state.
 */
const fila = (page: Page, numero: string) => boton(page, new RegExp(`^#2026-${numero}`));

test.beforeEach(({ app }) => app.prepare(OFICINA));

test('a signature is reset, the receipt voided, and another one deleted', async ({ app, page, platform }) => {
  await app.open('/recibos');
  await expect(page.getByLabel('Total: 792,30')).toBeVisible();
  await fila(page, '0043').click();
  await expect(texto(page, '01/03/2026, 10:35')).toBeVisible();
  await expect(boton(page, 'Abrir enlace de firma')).toBeHidden();

  await boton(page, 'Resetear Firma').click();
  await responder(page, 'volverá al estado "pendiente"', 'Resetear');
  await responder(page, 'La firma ha sido reseteada');
  await expect(boton(page, 'Abrir enlace de firma')).toBeVisible();

  // A double click may open just one dialog. Cancelling it must send nothing, which the list of
  // PATCH bodies below confirms with its single `anular`.
  await boton(page, 'Anular').dblclick();
  await responder(page, 'Anular Recibo', 'Cancelar');
  // Holds the reload that follows the action. The receipt is then void on the server while the
  // screen still shows the old one, so the buttons must stay locked and the success message must
  // wait.
  const recarga = platform.hold('GET', RECIBO);
  await boton(page, 'Anular').click();
  await responder(page, 'Anular Recibo', 'Anular');
  await expect.poll(() => platform.of(recibos)[2]!.estado).toBe('anulado');
  await expect(boton(page, 'Eliminar')).toBeDisabled();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  recarga.release();
  await responder(page, 'El recibo ha sido anulado');
  await expect(boton(page, 'Anular')).toBeHidden();
  expect(platform.sent('PATCH', RECIBO).map(({ body }) => body)).toEqual([
    { action: 'reset_firma' },
    { action: 'anular' },
  ]);

  await boton(page, 'Volver').click();
  await expect(fila(page, '0043')).toContainText('Anulado');
  await fila(page, '0044').click();
  await boton(page, 'Eliminar').click();
  await responder(page, 'Eliminar Recibo', 'Eliminar');
  await expect(page).toHaveURL(/\/recibos$/);
  await responder(page, 'El recibo ha sido eliminado');
  await expect(page.getByLabel('Recibos: 4')).toBeVisible();
  // Voiding one receipt and deleting another have together taken 86,40 off the first total of
  // 792,30.
  await expect(page.getByLabel('Total: 705,90')).toBeVisible();
});

test('a refused action changes nothing, and a late delete closes no other screen', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({ method: 'PATCH', path: RECIBO, answer: refuse(403, 'SIN_PERMISO') });
  await app.open('/recibos');
  await fila(page, '0045').click();
  await boton(page, 'Anular').click();
  await responder(page, 'Anular Recibo', 'Anular');
  await responder(page, 'No se pudo anular el recibo');
  // The link to sign belongs to a pending receipt, so its button shows that the refusal left the
  // state as it was.
  await expect(boton(page, 'Abrir enlace de firma')).toBeVisible();

  // The delete is held until another receipt is open. Its success must then be told without a
  // dialog and without the usual return to the list, which would close receipt 904.
  const borrado = platform.hold('DELETE', RECIBO);
  await boton(page, 'Eliminar').click();
  await responder(page, 'Eliminar Recibo', 'Eliminar');
  await boton(page, 'Volver').click();
  await fila(page, '0044').click();
  borrado.release();
  await expect(page.getByText('El recibo ha sido eliminado')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(page).toHaveURL(/\/recibo\/904$/);
});

test('the link is shared and opened, and the return to the app shows the signature', async ({
  app,
  page,
  platform,
}) => {
  const enlace = `${platform.origin}/firma/${TOKEN}`;
  await app.open('/recibo/905');
  await boton(page, 'Compartir enlace').dblclick();
  await boton(page, 'Abrir enlace de firma').dblclick();
  // The code is passed as a string because TypeScript does not know these globals. One entry in
  // each list shows that the double clicks shared and opened only once.
  expect(await page.evaluate('[__KOVRI_SHARED__, __KOVRI_OPENED__]')).toEqual([
    [{ message: `Enlace para firmar el recibo 2026-0045: ${enlace}`, url: enlace }],
    [enlace],
  ]);

  // The opening, the second try after it, and the one after the browser's call. A focus that comes late asks once more.
  await page.clock.fastForward(1000);
  await expect.poll(() => platform.sent('GET', RECIBO).length).toBeGreaterThanOrEqual(3);
  // Changes the receipt on the server only, as if it had been signed elsewhere; the event below
  // plays the return to the app, which must load it again.
  platform.of(recibos)[0]!.estado = 'firmado';
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(boton(page, 'Resetear Firma')).toBeVisible();
});

test('failed loads show no zeros and no old receipt, and a bare one can be read', async ({
  app,
  page,
  platform,
}) => {
  // A receipt with hardly any fields. The slash and the space in its id must be encoded to
  // `a%2Fb%20c`, or the slash would split the path.
  const escueto = { id: 'a/b c', numero_recibo: 7, estado: 'borrador', importe: null, ip_firma: '10.0.0.1' };
  // The refusal answers once and then gives way to the list registered after it, which the retry
  // gets.
  platform.fault({ path: '/mobile/recibos', times: 1, answer: refuse(403, 'SIN_PERMISO') });
  platform.fault({ path: '/mobile/recibos', answer: ok({ recibos: [escueto] }) });
  platform.fault({ path: RECIBO, answer: ok({ recibo: escueto }) });
  await app.open('/recibos');
  await expect(page.getByText('No se pudo cargar')).toBeVisible();
  await expect(page.getByLabel('Total:')).toBeHidden();
  await boton(page, 'Reintentar').click();
  await boton(page, /^#7.*Borrador/).click();
  await expect(texto(page, 'Auditoría')).toBeVisible();
  // A row without a value is left out; `IP` stays hidden here even though `ip_firma` is set.
  for (const falta of ['Pagador', 'IP', 'Token']) await expect(texto(page, falta)).toBeHidden();
  expect(platform.sent('GET', RECIBO)[0]!.path).toBe('/mobile/recibos/a%2Fb%20c');

  // Without the prepared answers, the platform has no receipt of this id. The reload fails, and
  // the receipt shown until now must go together with its buttons.
  platform.heal();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('No se pudo cargar el recibo')).toBeVisible();
  await expect(boton(page, 'Eliminar')).toBeHidden();
});
