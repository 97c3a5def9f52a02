/*
 * Follows collections on sales invoices from entry to cancellation, and checks that the invoice,
 * the sales list, the client's card and the panel agree on what is owed. The helpers stop short of
 * the confirming tap, so each test decides whether to tap once or twice, or to lose the answer
 * first. Amounts carry over from step to step within a test, so its steps cannot be reordered.
 */
import type { Page } from '@playwright/test';

import { ok } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, elegirCuenta, pestana, texto } from '../pasos';
import { fila, seLee, VENTAS } from './pasosVenta';

const COBROS = `${VENTAS}/:id/cobros`;

/**
 * Without an amount the field is left as the form filled it, which is how the whole of what is
 * pending gets collected.
 */
async function rellenarCobro(page: Page, importe?: string) {
  await boton(page, 'Registrar cobro').click();
  await elegirCuenta(page, 'Cuenta principal');
  if (importe) await page.getByLabel('Importe del cobro').fill(importe);
}

/** Looks at the client's card, and comes back. */
async function debeHugo(page: Page, importe: string) {
  await page.getByRole('link', { name: 'Cliente Hugo Prieto Lara' }).click();
  await expect(boton(page, `Pendiente ${importe}`)).toBeVisible();
  await page.goBack();
}

async function anular(page: Page, cobro: string | RegExp) {
  await boton(page, cobro).click();
  await boton(page, 'Anular cobro').click();
  // The sheet and the question after it both have a button called «Anular cobro». Waiting for the
  // sheet's text to go keeps the caller's next tap from landing on the wrong one. The question is
  // left open, unconfirmed.
  await expect(texto(page, /^Anula el asiento/)).toBeHidden();
  await seLee(page, 'Anular el cobro');
}

test('a partial collection, the rest and a cancellation: list, card and panel follow', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app);
  await expect(boton(page, '1 cobro vencido')).toBeVisible();
  await pestana(page, 'Ventas').click();
  await fila(page, 'F2026-002').click();
  await debeHugo(page, '242,00 €');
  await rellenarCobro(page, '40,15');
  // 242,00 − 40,15 = 201,85.
  await seLee(page, 'Cobro parcial: quedarán 201,85 €');
  await boton(page, 'Confirmar cobro de 40,15 €').dblclick();
  await seLee(page, 'Cobro registrado', 'Pendiente de cobro: 201,85 € · cobrado 40,15 €');
  await expect(page.getByLabel('Importe del cobro')).toBeHidden();
  await debeHugo(page, '201,85 €');

  await page.goBack();
  await expect(fila(page, 'F2026-002')).toContainText('quedan 201,85 €');
  await expect(boton(page, 'Pendiente de cobro 1.785,85 €')).toBeVisible();
  await fila(page, 'F2026-002').click();
  await rellenarCobro(page);
  await boton(page, 'Confirmar cobro de 201,85 €').click();
  await seLee(page, 'Pagada');
  await expect(page.getByLabel('Importe del cobro')).toBeHidden();
  await expect(boton(page, 'Registrar cobro')).toBeHidden();
  // Two bodies for two collections, although the first was confirmed with a double click. The
  // second has no amount, because the field was not touched.
  expect(platform.sent('POST', COBROS).map(({ body }) => body)).toEqual([
    { empresa: 'FARO', importe: 40.15, fecha: '2026-03-10', banco_cuenta_id: 1 },
    { empresa: 'FARO', fecha: '2026-03-10', banco_cuenta_id: 1 },
  ]);
  await page.goBack();
  await pestana(page, 'Inicio').click();
  // The only overdue collection was this invoice's, so paying the rest brings the panel from 1 to
  // 0, and the cancellation below brings it back.
  await expect(boton(page, '0 cobros vencidos')).toBeVisible();

  await pestana(page, 'Ventas').click();
  await fila(page, 'F2026-002').click();
  await anular(page, 'Cobro de 40,15 € el 10 mar 2026');
  await seLee(
    page,
    'Se anula el cobro de 40,15 € del 10 mar 2026 y la factura vuelve a quedar pendiente por ese importe.',
  );
  await boton(page, 'Anular cobro').dblclick();
  // Only the first collection is undone: 242,00 − 201,85 leaves 40,15 pending.
  await seLee(page, 'Cobro anulado', 'Pendiente de cobro: 40,15 € · cobrado 201,85 €');
  await expect(texto(page, 'Anular el cobro')).toBeHidden();
  expect(platform.sent('DELETE', `${COBROS}/:cobro`)).toHaveLength(1);
  await page.goBack();
  // The list showed 1.785,85. Collecting 201,85 leaves 1.584,00, and the 40,15 that were cancelled
  // make it 1.624,15.
  await expect(boton(page, 'Pendiente de cobro 1.624,15 €')).toBeVisible();
  await pestana(page, 'Inicio').click();
  await expect(boton(page, '1 cobro vencido')).toBeVisible();
});

test('a collection whose answer is lost is booked once, and a lost cancellation shows too', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/venta/112');
  await rellenarCobro(page, '21');
  // The platform books the collection and only its answer is lost, as the 21,00 € collected
  // further down show.
  platform.fault({ method: 'POST', path: COBROS, drop: 'answer' });
  // Holds the new reading of the invoice. Until it arrives nobody knows whether the money was
  // booked, and the button must stay disabled. It is set before the tap because the reading
  // follows the loss at once.
  const releer = platform.hold('GET', `${VENTAS}/112`);
  await boton(page, 'Confirmar cobro de 21,00 €').click();
  await seLee(page, 'No se sabe si se ha registrado.');
  await expect(boton(page, 'Confirmar cobro de 21,00 €')).toBeDisabled();
  releer.release();
  await seLee(
    page,
    'El pendiente ha cambiado: revísalo antes de repetir.',
    'Pendiente de cobro: 100,00 € · cobrado 21,00 €',
  );
  // The app must not repeat the POST on its own: 121 − 21 leaves 100, not 79.
  expect(platform.sent('POST', COBROS)).toHaveLength(1);

  platform.fault({ method: 'DELETE', path: `${COBROS}/:cobro`, drop: 'answer' });
  await anular(page, /^Cobro de 21,00 €/);
  await boton(page, 'Anular cobro').click();
  // The message reports a failure, yet the collection is gone from the invoice: the cancellation
  // had been carried out.
  await seLee(page, 'No se pudo anular', 'Ningún cobro registrado');
});

test('an answer with the bare figures of a sale leaves its client and lines on screen', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/venta/112');
  await rellenarCobro(page, '21');
  // This answer has no client and no lines. What the screen already knew must survive it, and not
  // be replaced by the gaps.
  platform.fault({ method: 'POST', path: COBROS, answer: ok({ documento: { id: 112, total: 121 } }) });
  const releer = platform.hold('GET', `${VENTAS}/112`);
  await boton(page, 'Confirmar cobro de 21,00 €').click();
  releer.release();
  await seLee(page, 'Cobro registrado', 'Presentación al examen práctico');
  await expect(page.getByRole('link', { name: 'Cliente Lucía Marín Soto' })).toBeVisible();
});

test('a collection that came from the bank stays', async ({ app, page }) => {
  await abrirFinanzas(app, '/venta/108');
  await anular(page, /^Cobro de 2.400,00 €/);
  await boton(page, 'Anular cobro').click();
  await seLee(page, 'No se pudo anular', 'Está casada con un movimiento del banco: deshazlo desde Bancos.');
  // After the refusal the collection must still be on the invoice, not taken off in advance.
  await expect(boton(page, /^Cobro de 2.400,00 €/)).toBeVisible();
});
