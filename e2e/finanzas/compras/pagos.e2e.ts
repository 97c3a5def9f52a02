/*
 * Drives the purchase screens in a browser against the fake platform and checks how a payment is
 * registered, refused, lost on the way or found again, along with reopening a purchase and adding
 * pages to it. The tests go in through the shared steps, act as a user would and check the visible
 * text, often together with what the fake received or now holds. Faults and holds have to be in
 * place before the request they are meant for. Amounts are euros on screen and in request bodies
 * but whole cents in the fake's data, so 121,00 € is held there as 121_00.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { ok, refuse } from '../../../fake-api/http';
import type { Platform } from '../../../fake-api/platform';
import { expect, test } from '../../support/test';
import { abrirFinanzas, actualizar, boton, elegirCuenta, elegirSociedad, pestana, texto } from '../pasos';

const API = '/mobile/finanzas';
const PAGOS = `${API}/recibidas/:id/pagos`;
/**
 * The notice for a payment of unknown outcome. Its absence is checked as well: neither a plain
 * refusal nor an answer still awaited may bring it up.
 */
const EN_DUDA = 'No se sabe si se ha registrado.';

const confirmar = (page: Page) => boton(page, /^Confirmar pago/);
const importe = (page: Page) => page.getByLabel('Importe del pago');
const volver = (page: Page) => boton(page, 'Volver').click();

/**
 * Returns the fake's own record, not a copy, so a test can change a purchase through it or read
 * the payments booked on it. The id must exist in FARO: the assertion only quiets the compiler,
 * and an unknown id gives undefined.
 */
const compra = (platform: Platform, id: number) =>
  platform
    .of(finanzas)
    .sociedad('FARO')
    .recibidas.find((una) => una.id === id)!;

test('a part is paid on a slow line, then the rest, and list, summary and panel follow', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app);
  await expect(boton(page, '4 compras por pagar')).toBeVisible();
  await pestana(page, 'Compras').click();
  await expect(boton(page, 'Pendiente de pago 1.126,00 €')).toBeVisible();
  await boton(page, /G-1247, 242,00 €/).click();
  await boton(page, 'Registrar pago').click();
  await expect(importe(page)).toHaveValue('242');
  await expect(texto(page, 'Elige la cuenta')).toBeVisible();
  await importe(page).fill('100,55');
  await elegirCuenta(page, 'Cuenta principal');
  await expect(texto(page, 'Pago parcial: quedarán 141,45 €')).toBeVisible();

  // With the list answers held back, the purchase must show the payment without waiting for them.
  const listas = platform.hold('GET', `${API}/recibidas`);
  // A double tap must still book one payment; the list of bodies at the end would show a second
  // one.
  await confirmar(page).dblclick();
  await expect(texto(page, 'Pendiente de pago: 141,45 € · pagado 100,55 €')).toBeVisible();
  await expect(texto(page, 'Pago registrado')).toBeVisible();
  await expect(confirmar(page)).toBeHidden();
  listas.release();
  await expect(boton(page, 'Editar la factura')).toBeDisabled();
  await volver(page);
  // 1.126,00 less 100,55 leaves 1.025,45; paying the other 141,45 then takes it to 884,00, which
  // is the first figure less the whole 242,00.
  await expect(boton(page, 'Pendiente de pago 1.025,45 €')).toBeVisible();
  await expect(boton(page, /G-1247/)).toContainText('quedan 141,45 €');

  await boton(page, /G-1247/).click();
  await boton(page, 'Registrar pago').click();
  await elegirCuenta(page, 'Cuenta del administrador · 5510000');
  await boton(page, 'Confirmar pago de 141,45 €').click();
  await expect(page.getByLabel(/^Pago de 141,45 € el/)).toBeVisible();
  await expect(boton(page, 'Registrar pago')).toBeHidden();
  await volver(page);
  await expect(boton(page, 'Pendiente de pago 884,00 €')).toBeVisible();
  await pestana(page, 'Inicio').click();
  await expect(boton(page, '3 compras por pagar')).toBeVisible();
  // A part carries its amount, while paying all that is left sends no importe at all. The account
  // travels as banco_cuenta_id for a bank and as cuenta for the administrator.
  expect(platform.sent('POST', PAGOS).map(({ body }) => body)).toEqual([
    { empresa: 'FARO', importe: 100.55, fecha: '2026-03-10', banco_cuenta_id: 1 },
    { empresa: 'FARO', fecha: '2026-03-10', cuenta: 'administrador' },
  ]);
});

test("the supplier's card follows a payment", async ({ app, page }) => {
  await abrirFinanzas(app, '/compras');
  await boton(page, /G-1247, 242,00 €/).click();
  const proveedor = page.getByRole('link', { name: /^Proveedor / });
  await proveedor.click();
  // The card is opened before paying so that the app has already read 605,00 €; the later visit
  // then proves that the old figure is not kept.
  await expect(boton(page, 'Pendiente 605,00 €')).toBeVisible();
  await page.goBack();
  await boton(page, 'Registrar pago').click();
  await importe(page).fill('100');
  await elegirCuenta(page, 'Cuenta principal');
  await confirmar(page).click();
  await expect(confirmar(page)).toBeHidden();
  await proveedor.click();
  await expect(boton(page, 'Pendiente 505,00 €')).toBeVisible();
});

test('a credit note: accounts that failed are tried again, and a refusal stays in the sheet', async ({
  app,
  page,
  platform,
}) => {
  // The record is changed before the app opens, so its first read already finds a credit note.
  // Total and line base are both negative and are changed together, in cents.
  const abono = Object.assign(compra(platform, 208), { tipo: 'rectificativa', total: -121_00 });
  abono.lineas[0]!.base = -100_00;
  platform.fault({ path: `${API}/bancos`, answer: refuse(403, 'sin_acceso'), times: 1 });
  await abrirFinanzas(app, '/compra/208');
  await expect(texto(page, 'Abono E-2291')).toBeVisible();
  await boton(page, 'Registrar pago').click();
  await boton(page, 'Reintentar').click();
  await elegirCuenta(page, 'Cuenta de ahorro');
  await importe(page).fill('21');
  // A 409 is a definite answer: nothing was booked, so the sheet keeps the 21 that was typed and
  // raises no doubt.
  platform.fault({ path: PAGOS, answer: refuse(409, 'ya_pagada'), times: 1 });
  await confirmar(page).click();
  await expect(page.getByRole('alert').filter({ hasText: 'Ya está pagada.' })).toBeVisible();
  await expect(importe(page)).toHaveValue('21');
  await expect(texto(page, EN_DUDA)).toBeHidden();

  await page.keyboard.press('Escape');
  await boton(page, 'Registrar pago').click();
  await expect(texto(page, 'Ya está pagada.')).toBeHidden();
  // Reopening starts afresh: the error is gone and the amount is the full 121,00 again, not 21. No
  // account is picked this time, yet the payment goes to account 2.
  await boton(page, 'Confirmar pago de 121,00 €').click();
  await expect(texto(page, 'Pago registrado')).toBeVisible();
  // The payment of a credit note is booked as a positive amount, although the total is negative.
  expect(abono.pagos).toMatchObject([{ importe: 121_00, cuenta: 2 }]);
});

test('a payment whose answer is lost is booked once', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/compras');
  await boton(page, /G-1247/).click();
  await boton(page, 'Registrar pago').click();
  await elegirCuenta(page, 'Cuenta principal');
  await importe(page).fill('42');

  // It never arrived: once that is known, it can be repeated.
  platform.fault({ path: PAGOS, answer: refuse(502, 'pasarela'), times: 1 });
  // After a 502 the app cannot know the outcome. Confirming is enabled again only because the
  // purchase can still be read and shows no payment.
  await confirmar(page).click();
  await expect(texto(page, EN_DUDA)).toBeVisible();
  await expect(confirmar(page)).toBeEnabled();

  // Here the platform books the payment and only its answer is lost. The 404 on the purchase also
  // blocks the reading that would settle the matter, so confirming has to stay disabled.
  platform.fault({ path: PAGOS, drop: 'answer' });
  platform.fault({ method: 'GET', path: `${API}/recibidas/209`, answer: refuse(404, 'no_encontrado') });
  await confirmar(page).click();
  await expect(texto(page, 'Sin conexión')).toBeVisible();
  await expect(confirmar(page)).toBeDisabled();

  // Closing the sheet and leaving the purchase must not clear the doubt, or the same 42 € could be
  // paid twice.
  await page.keyboard.press('Escape');
  await volver(page);
  await boton(page, /G-1247/).click();
  await boton(page, 'Registrar pago').click();
  await elegirCuenta(page, 'Cuenta principal');
  await expect(texto(page, EN_DUDA)).toBeVisible();
  await expect(confirmar(page)).toBeDisabled();

  platform.heal();
  // The new reading finds 42,00 paid of 242,00. The sheet then withdraws its button instead of
  // offering the 200,00 that remain without a fresh look.
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'El pendiente ha cambiado: revísalo antes de repetir.')).toBeVisible();
  await expect(confirmar(page)).toBeHidden();
  await expect(texto(page, 'Pendiente de pago: 200,00 € · pagado 42,00 €')).toBeVisible();
  expect(compra(platform, 209).pagos).toHaveLength(1);
});

test('a payment that was on its way when the app was closed is not offered again', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/compra/209');
  await boton(page, 'Registrar pago').click();
  await elegirCuenta(page, 'Cuenta principal');
  await importe(page).fill('42');
  const pago = platform.hold('POST', PAGOS);
  await confirmar(page).click();
  // Waits until the request has reached the platform, since a reload before that could cancel a
  // payment that was never sent.
  await expect.poll(() => platform.sent('POST', PAGOS)).toHaveLength(1);
  await expect(texto(page, EN_DUDA)).toBeHidden();

  // The reading is held before the reload, so the reopened app has to work without a fresh answer.
  // The payment is released only after the reload, when the page that sent it can no longer hear
  // the reply.
  const relectura = platform.hold('GET', `${API}/recibidas/209`);
  await page.reload();
  pago.release();
  await expect.poll(() => compra(platform, 209).pagos).toHaveLength(1);
  // The payment is booked by now, but the screen still shows the old 242,00 €. The doubt therefore
  // has to come from what the app kept over the reload.
  await expect(texto(page, 'Pendiente de pago: 242,00 €')).toBeVisible();
  await boton(page, 'Registrar pago').click();
  await elegirCuenta(page, 'Cuenta principal');
  await expect(texto(page, EN_DUDA)).toBeVisible();
  await expect(confirmar(page)).toBeDisabled();
  relectura.release();
  await expect(texto(page, 'El pendiente ha cambiado: revísalo antes de repetir.')).toBeVisible();
  await expect(texto(page, 'Pendiente de pago: 200,00 € · pagado 42,00 €')).toBeVisible();
});

test('a reopened purchase goes to its review once, and comes back when it has been posted again', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/compras');
  await boton(page, /E-2291/).click();
  platform.fault({ path: `${API}/recibidas/208/reabrir`, answer: refuse(409, 'iva_declarado'), times: 1 });
  await boton(page, 'Editar la factura').click();
  await boton(page, 'Editar').click();
  await expect(texto(page, 'Lleva IVA de un trimestre ya presentado: no se puede editar.')).toBeVisible();

  await boton(page, 'Editar la factura').click();
  // The double tap may send one request only: with the refused attempt before it, that makes the
  // two counted at the end.
  await boton(page, 'Editar').dblclick();
  await expect(texto(page, 'Corrígela y pulsa Contabilizar')).toBeVisible();
  await expect(page).toHaveURL(/\/recibida\/208$/);
  await volver(page);
  // A reopened purchase is no longer owed: 1.126,00 less its 121,00 gives 1.005,00.
  await expect(boton(page, 'Pendiente de pago 1.005,00 €')).toBeVisible();
  await expect(boton(page, /E-2291/)).toBeHidden();

  // A colleague posts it, while this phone still holds it as a proposal.
  compra(platform, 208).revision = 'validada';
  await page.clock.fastForward(61_000);
  await actualizar(page);
  await boton(page, /E-2291/).click();
  await expect(boton(page, 'Registrar pago')).toBeVisible();
  expect(platform.sent('POST', `${API}/recibidas/208/reabrir`)).toHaveLength(2);
});

test('pages that arrived do not hide one that did not, on a purchase of which little is known', async ({
  app,
  page,
  platform,
}) => {
  // Supplier and lines are null and other fields are absent, and the screen must still open and
  // accept attachments.
  const escueta = ok({ id: 209, estado_revision: 'validada', contacto: null, lineas: null });
  platform.fault({ method: 'GET', path: `${API}/recibidas/209`, answer: escueta, times: 1 });
  await abrirFinanzas(app, '/compra/209', {
    'document-scanner': { status: 'done', pages: ['/9j/AA==', '/9j/AQ==', '/9j/Ag=='] },
  });
  await expect(texto(page, 'Proveedor sin identificar')).toBeVisible();
  // One upload of the three is refused, so the message has to count 2 of 3 and not report plain
  // success.
  platform.fault({ path: `${API}/recibidas/209/adjuntos`, answer: refuse(403, 'solo_lectura'), times: 1 });
  await boton(page, 'Añadir adjunto').click();
  await boton(page, 'Escanear').click();
  await expect(texto(page, '2 de 3 adjuntos añadidos')).toBeVisible();
  await expect(texto(page, /^factura-\d+-3\.jpg$/).last()).toBeVisible();
});

test('a company that can only be consulted offers no writes, and says so', async ({ app, page }) => {
  await abrirFinanzas(app, '/compras');
  await elegirSociedad(page, 'Faro Norte Formación, S.L.');
  await expect(boton(page, 'Compra manual')).toBeDisabled();
  await expect(boton(page, 'Escanear')).toBeDisabled();
  await boton(page, /M-310/).click();
  await expect(texto(page, 'Pendiente de pago: 847,00 €')).toBeVisible();
  await expect(texto(page, 'Tu perfil solo puede consultar esta sociedad.').last()).toBeVisible();
  // A count of zero also passes on a page that has not been drawn yet, so the texts above must be
  // awaited first.
  await expect(boton(page, /^(Registrar pago|Editar la factura|Añadir adjunto)$/)).toHaveCount(0);
});
