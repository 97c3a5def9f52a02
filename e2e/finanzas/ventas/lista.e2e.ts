/*
 * Drives the sales list against a fake platform: the filters it arrives with, how it searches and
 * grows, and what it shows when loading fails or coverage is gone. The tests act through labelled
 * buttons, then check the rows on screen and often the GET queries the platform recorded. Some
 * change the fake company's sales directly, so that a fresh answer differs from a kept one. Row
 * counts rest on the five sales FARO starts with in the default period.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { ok, refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, elegirSociedad, pestana, texto, trasReintentos } from '../pasos';
import { fila, seLee, VENTAS } from './pasosVenta';

/**
 * Goes into fila's regular expression, so it matches each row numbered like F2026-002 or
 * R2026-001. A row without a number is not counted.
 */
const filas = (page: Page) => fila(page, '[FR]\\d{4}-\\d+');

/**
 * Waits for five rows at the end, so it serves only while FARO's starting sales are untouched.
 */
async function quitarFiltros(page: Page) {
  await boton(page, 'Filtros').click();
  await boton(page, 'Quitar filtros').click();
  await boton(page, 'Listo').click();
  await expect(filas(page)).toHaveCount(5);
}

test('the overdue collections of the panel filter the list, every time', async ({ app, page, platform }) => {
  await abrirFinanzas(app);
  // The second round shows that the filter is set again after being cleared, not only when the
  // list first opens.
  for (let vez = 0; vez < 2; vez++) {
    await boton(page, '1 cobro vencido').click();
    await seLee(page, 'Por cobrar', 'Todas las fechas');
    await expect(filas(page)).toHaveCount(4);
    await expect(fila(page, 'F2026-002')).toContainText('Vencida');
    await quitarFiltros(page);
    await pestana(page, 'Inicio').click();
  }
  // Two rounds but two requests, one filtered and one plain: the second round must live on answers
  // already held.
  expect(platform.sent('GET', VENTAS).map(({ query }) => query)).toEqual([
    { empresa: 'FARO', estado: 'pendiente_vencida', desde: '2000-01-01', hasta: '2099-12-31', limit: '30' },
    { empresa: 'FARO', desde: '2026-01-01', hasta: '2026-03-10', limit: '30' },
  ]);
});

test("what a client's card has pending filters the list, every time", async ({ app, page }) => {
  await abrirFinanzas(app, '/ventas');
  for (let vez = 0; vez < 2; vez++) {
    await fila(page, 'F2026-003').click();
    await page.getByRole('link', { name: 'Cliente Lucía Marín Soto' }).click();
    await boton(page, 'Pendiente 384,00 €').click();
    await seLee(page, 'Por cobrar', 'Un cliente', '1 ene 2026 – 10 mar 2026');
    await expect(filas(page)).toHaveCount(2);
    await quitarFiltros(page);
  }
});

test("the filter of a client stays behind with the client's company", async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/ventas?tercero=11');
  await seLee(page, 'Un cliente');
  await expect(filas(page)).toHaveCount(2);
  await elegirSociedad(page, platform.of(finanzas).sociedad('VEGA').nombre);
  await expect(texto(page, 'Un cliente')).toBeHidden();
  const deVega = () => platform.sent('GET', VENTAS).filter(({ query }) => query.empresa === 'VEGA');
  // A single undefined means one VEGA request, sent without `tercero`. A first request still
  // carrying the client would add an entry.
  await expect.poll(() => deVega().map(({ query }) => query.tercero)).toEqual([undefined]);
});

test('the list is searched and grows, and each company shows what it allows', async ({
  app,
  page,
  platform,
}) => {
  const { emitidas } = platform.of(finanzas).sociedad('FARO');
  // Five sales and 40 copies make 45, so a first page of 30 leaves the 15 that the button names.
  for (let i = 0; i < 40; i++) emitidas.push({ ...emitidas.at(-1)!, id: 900 + i, numero: `F2026-9${i}` });
  await abrirFinanzas(app, '/ventas');
  await expect(boton(page, 'Nueva factura')).toBeEnabled();
  platform.fault({ path: VENTAS, answer: refuse(503, 'caida') });
  await boton(page, 'Cargar más (15 restantes)').click();
  await trasReintentos(page, 'Error del servidor. Inténtalo más tarde.');
  await expect(filas(page).first()).toBeVisible();
  platform.heal();
  await boton(page, 'Reintentar').click();
  // Growing raises the limit from 30 to 60, which covers all 45 rows, so neither button has a
  // reason to stay.
  await expect(boton(page, /^(Reintentar|Cargar más)/)).toBeHidden();
  await expect.poll(() => platform.sent('GET', VENTAS).at(-1)?.query.limit).toBe('60');

  // The rows at hand are no answer to another search.
  platform.fault({ path: VENTAS, answer: refuse(503, 'caida') });
  await page.getByLabel('Buscar ventas').fill('soto');
  await trasReintentos(page, 'Error del servidor. Inténtalo más tarde.');
  await expect(filas(page)).toHaveCount(0);
  platform.heal();

  await page.getByLabel('Buscar ventas').fill(' prieto ');
  await expect(filas(page)).toHaveCount(1);
  // The search is sent without its outer spaces, and the limit falls back from 60 to 30.
  expect(platform.sent('GET', VENTAS).at(-1)?.query).toMatchObject({ q: 'prieto', limit: '30' });

  await elegirSociedad(page, platform.of(finanzas).sociedad('LOCALES').nombre);
  await seLee(page, 'Esta sociedad no tiene emisora de facturas.', 'Sin emisora');
  await elegirSociedad(page, platform.of(finanzas).sociedad('NORTE').nombre);
  await seLee(page, 'Sin ventas con estos filtros');
  await expect(boton(page, 'Nueva factura')).toBeHidden();
});

test("the next day without coverage, yesterday's list shows with its date", async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await expect(filas(page)).toHaveCount(5);
  // With the platform out of reach before the reload, the five rows can only come from what the
  // app has kept.
  platform.reach(false);
  await page.clock.fastForward('24:00:00');
  await page.reload();
  await expect(filas(page)).toHaveCount(5);
  await app.cutNetwork();
  await expect(texto(page, /^Datos de 10\/03 10:0\d · sin conexión$/)).toBeVisible();

  // One sale fewer on the platform tells the fresh list of four from the kept list of five.
  platform.of(finanzas).sociedad('FARO').emitidas.pop();
  await app.restoreNetwork();
  await trasReintentos(page, () => expect(filas(page)).toHaveCount(4, { timeout: 200 }));
  expect(platform.sent('GET', VENTAS).at(-1)?.query.hasta).toBe('2026-03-11');
});

test('what could not be loaded is no zero, and a row may lack all but its id', async ({
  app,
  page,
  platform,
}) => {
  // The pattern takes in the list and its summary but not a single sale such as /ventas/110.
  platform.fault({ path: /\/ventas(\/resumen)?$/, method: 'GET', answer: refuse(403, 'sin_acceso') });
  await abrirFinanzas(app, '/ventas');
  await trasReintentos(page, 'Este perfil no tiene acceso a finanzas.');
  await expect(boton(page, 'Pendiente de cobro —')).toBeVisible();
  await expect(texto(page, 'Ingresos por mes')).toBeHidden();

  platform.heal();
  platform.fault({ path: VENTAS, answer: ok({ items: [{ id: 110 }] }) });
  platform.fault({ path: `${VENTAS}/110`, answer: ok({ id: 110, lineas: null, contacto: null }) });
  await boton(page, 'Reintentar').click();
  await expect(boton(page, 'Pendiente de cobro 1.826,00 €')).toBeVisible();
  // This row has no number, so `fila` could not find it; it is found by how its name begins.
  await boton(page, /^Cliente sin identificar/).click();
  await seLee(page, 'Sin número', 'Sin líneas', 'Ningún cobro registrado');
  await expect(boton(page, 'Registrar cobro')).toBeHidden();
});
