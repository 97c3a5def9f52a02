/*
 * Follows a correction from its form to the POST the platform receives, for whole and partial
 * corrections, with and without a refund. Each test fills in the form, changes the fake platform's
 * data or answers on the way, and then checks the screen and mostly the exact body sent. Order
 * matters: data is changed while the phone is offline, so that the form meets the change only when
 * it reconnects.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { ok, refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, texto } from '../pasos';
import { campo, linea, PUEDE_QUE_YA, totales, VENTAS } from './pasosEmitir';

const MOTIVO = 'Motivo de la rectificación';
/**
 * Matched by its beginning, because the label goes on with the total, as in −121,00 €.
 */
const emitir = (page: Page) => boton(page, /^Emitir rectificativa /);

test('a total correction with a refund stays total across a refetch', async ({ app, page, platform }) => {
  const { emitidas } = platform.of(finanzas).sociedad('FARO');
  // A third of 100 € is no whole number of cents.
  Object.assign(emitidas.find(({ id }) => id === 110)!.lineas[0]!, { cantidad: 3, base: 100_00 });
  await abrirFinanzas(app, '/venta/110/rectificar');
  // 100 € over 3 units is 33,333…, shown as −33,33. Three times that is only 99,99 €, so a total
  // worked out from the shown price would miss a cent.
  await expect(campo(page, 'Precio de la línea 1')).toHaveValue('−33,33');
  await expect(texto(page, 'R2026-001')).toBeVisible();
  await emitir(page).click();
  // The reason is still empty, so the form complains instead of asking for confirmation.
  await expect(texto(page, 'Rectificativa incompleta')).toBeVisible();
  await campo(page, MOTIVO).fill(' Baja del alumno ');
  await page.getByRole('switch', { name: 'Devolver el cobro' }).click();
  // The whole option must be in view, so turning on the switch has to bring the accounts onto the
  // screen.
  await expect(page.getByRole('radio', { name: /^Cuenta de ahorro/ })).toBeInViewport({ ratio: 1 });
  await emitir(page).click();
  await expect(texto(page, 'Elige la cuenta bancaria de la devolución')).toHaveCount(2);
  await page.getByRole('radio', { name: /^Cuenta de ahorro/ }).click();

  // Somebody else corrects another invoice while this phone is without coverage.
  await app.cutNetwork();
  await expect(emitir(page)).toBeDisabled();
  // Takes the number R2026-001 that the form was showing, so after reconnecting the form must move
  // on to R2026-002.
  emitidas.push({
    ...emitidas.find(({ id }) => id === 106)!,
    id: 900,
    numero: 'R2026-001',
    fecha: '2026-03-10',
  });
  await app.restoreNetwork();
  await expect(texto(page, 'R2026-002')).toBeVisible();
  // This button is there to undo a partial correction. Its absence shows that the refetch and the
  // rounded price did not turn the total one into a partial one.
  await expect(boton(page, 'Volver a la rectificación total')).toHaveCount(0);

  await emitir(page).click();
  await expect(
    texto(page, /saldrá con el número R2026-002 y se contabilizará junto con la devolución del cobro\.$/),
  ).toBeVisible();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Rectificativa R2026-002 emitida')).toBeVisible();
  await expect(page).toHaveURL(/\/venta\/\d{5}$/);
  await expect(texto(page, '−121,00 €').first()).toBeVisible();
  // A total correction sends no `lineas`, and the reason goes without the spaces typed around it.
  expect(platform.sent('POST', `${VENTAS}/110/rectificar`).map(({ body }) => body)).toEqual([
    {
      empresa: 'FARO',
      motivo: 'Baja del alumno',
      devolver_cobro: { fecha: '2026-03-10', banco_cuenta_id: 2 },
    },
  ]);
});

test('a partial correction sends what is left of the lines, with the minus as it was typed', async ({
  app,
  page,
  platform,
}) => {
  const { lineas } = platform
    .of(finanzas)
    .sociedad('FARO')
    .emitidas.find(({ id }) => id === 112)!;
  // 20 € at 4 % comes to 20,80 €, which with the invoice's own 121,00 € gives the 141,80 € checked
  // below.
  lineas.push({ concepto: 'Manual', cantidad: 1, precio: 20_00, base: 20_00, ivaPct: 4 });
  await abrirFinanzas(app, '/venta/112/rectificar');
  await campo(page, MOTIVO).fill('Precio equivocado');
  await boton(page, 'Quitar la línea 1').click();
  // The last line left cannot be removed.
  await expect(boton(page, /^Quitar la línea/)).toHaveCount(0);
  // The locator is resolved at each use: it means the added line while the first is removed, and
  // the first again once the total is restored.
  const precio = campo(page, 'Precio de la línea 1');
  await precio.fill('15');
  await emitir(page).click();
  await expect(linea(page, 1).getByRole('alert')).toHaveText(
    'Una rectificativa resta: el importe debe ser negativo',
  );
  // Going back to the total restores the removed line and drops the price typed by hand.
  await boton(page, 'Volver a la rectificación total').click();
  await expect(emitir(page)).toHaveText(/−141,80 €/);
  await expect(campo(page, 'Precio de la línea 2')).toHaveValue('−20');

  await boton(page, 'Quitar la línea 1').click();
  await precio.focus();
  // In a browser the field selects its text on a timer.
  await page.clock.runFor(1);
  await precio.pressSequentially('-15');
  // The typed hyphen stays while the field has focus; leaving the field turns it into the longer
  // minus sign.
  await expect(precio).toHaveValue('-15');
  await precio.blur();
  await expect(precio).toHaveValue('−15');
  // 4 % of −15,00 € is −0,60 €, which makes −15,60 € in all.
  await expect(totales(page)).toHaveText(['Base imponible−15,00 €', 'IVA 4 %−0,60 €', 'Total−15,60 €']);
  await boton(page, 'Volver').click();
  await expect(texto(page, 'Si sales ahora, la rectificativa no se emitirá.')).toBeVisible();
  await boton(page, 'Seguir editando').click();

  await emitir(page).click();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Rectificativa R2026-001 emitida')).toBeVisible();
  // Amounts leave in euros, as -15, whereas the fake platform's own data holds cents, as 20_00.
  expect(platform.sent('POST', `${VENTAS}/112/rectificar`)[0]!.body).toEqual({
    empresa: 'FARO',
    motivo: 'Precio equivocado',
    lineas: [
      { concepto: 'Manual', cantidad: 1, precio: -15, base: -15, iva_pct: 4, exenta: false, categoria: null },
    ],
  });
  // Without a refund the bank accounts are never asked for.
  expect(platform.sent('GET', '/mobile/finanzas/bancos')).toEqual([]);
});

test('a correction whose outcome is unknown warns, and is locked once the platform has it', async ({
  app,
  page,
  platform,
}) => {
  // The form reads and sends on this same path, so the faults below name the method to hit only
  // one of the two.
  const path = `${VENTAS}/112/rectificar`;
  platform.fault({ method: 'GET', path, answer: refuse(403, 'sin_acceso') });
  await abrirFinanzas(app, '/venta/112/rectificar');
  await expect(boton(page, 'Reintentar')).toBeVisible();
  platform.heal();
  // An answer with nothing in it: the lines are the invoice's own.
  platform.fault({ method: 'GET', path, times: 1, answer: ok({}) });
  await boton(page, 'Reintentar').click();
  await expect(texto(page, 'Sin configurar')).toBeVisible();
  await expect(emitir(page)).toHaveText(/−121,00 €/);
  await campo(page, MOTIVO).fill('Examen anulado');

  // A 502 does not tell whether the correction was made, so the next confirmation has to carry the
  // warning.
  platform.fault({ method: 'POST', path, times: 1, answer: refuse(502, 'bad_gateway') });
  await emitir(page).click();
  await boton(page, 'Emitir').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Here the platform does the work and only its answer is lost, which is why the form then finds
  // the invoice already corrected.
  platform.fault({ method: 'POST', path, drop: 'answer' });
  await emitir(page).click();
  await expect(texto(page, PUEDE_QUE_YA)).toBeVisible();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Esta factura ya está rectificada.')).toHaveCount(2);
  await expect(emitir(page)).toBeDisabled();
});

test('a collection that is cancelled meanwhile takes its refund along', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/venta/110/rectificar');
  await campo(page, MOTIVO).fill('Baja del alumno');
  await page.getByRole('switch', { name: 'Devolver el cobro' }).click();
  await page.getByRole('radio', { name: /^Cuenta de ahorro/ }).click();

  await app.cutNetwork();
  await expect(emitir(page)).toBeDisabled();
  // Emptied while offline, so the form still holds a refund for a collection that no longer
  // exists.
  platform
    .of(finanzas)
    .sociedad('FARO')
    .emitidas.find(({ id }) => id === 110)!.pagos = [];
  // The invoice is read again only once it is no longer fresh.
  await page.clock.fastForward(31_000);
  await app.restoreNetwork();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await emitir(page).click();
  await boton(page, 'Emitir').click();
  await expect(texto(page, 'Rectificativa R2026-001 emitida')).toBeVisible();
  // No `devolver_cobro`, although an account had been chosen before the collection went away.
  expect(platform.sent('POST', `${VENTAS}/110/rectificar`).map(({ body }) => body)).toEqual([
    { empresa: 'FARO', motivo: 'Baja del alumno' },
  ]);
});
