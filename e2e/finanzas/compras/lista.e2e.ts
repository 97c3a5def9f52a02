/*
 * Tests the list of purchases: its filters, its paging and which rows it draws. Two of the tests
 * push rows into the platform's books and set up routes before the app opens, since the first load
 * must already meet them. The totals they expect follow from the number of rows added.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, pestana, texto } from '../pasos';

const RECIBIDAS = '/mobile/finanzas/recibidas';

/**
 * A row is known by a document number between commas in its accessible name, which keeps other
 * buttons out of the count.
 */
const filas = (page: Page) => boton(page, /, [A-Z]+-\d+, /);

test("the panel's counter filters every time, and coming back filters nothing", async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app);
  // The second round starts with the filters removed, so it shows the counter setting them again:
  // 4 rows with them, 5 without.
  for (let vez = 0; vez < 2; vez++) {
    await pestana(page, 'Inicio').click();
    await boton(page, '4 compras por pagar').click();
    await expect(boton(page, 'Por pagar')).toBeVisible();
    await expect(boton(page, 'Todas las fechas')).toBeVisible();
    await expect(filas(page)).toHaveCount(4);
    await boton(page, 'Filtros').click();
    await boton(page, 'Quitar filtros').click();
    await page.keyboard.press('Escape');
    await expect(filas(page)).toHaveCount(5);
  }
  await pestana(page, 'Inicio').click();
  await pestana(page, 'Compras').click();
  await page.getByLabel('Buscar compras').fill(' gasóleos ');
  await expect(filas(page)).toHaveCount(2);
  // The search text is sent trimmed, and the counter's filters have left no trace in the query.
  expect(platform.sent('GET', RECIBIDAS).at(-1)!.query).toEqual({
    empresa: 'FARO',
    estado: 'validada',
    desde: '2026-01-01',
    hasta: '2026-03-10',
    q: 'gasóleos',
    limit: '30',
  });
});

test('paid ones are picked from the rows loaded, and figures that failed claim nothing', async ({
  app,
  page,
  platform,
}) => {
  const { recibidas } = platform.of(finanzas).sociedad('FARO');
  const modelo = recibidas.find(({ id }) => id === 209)!;
  // These 30 and the supplier's own 3 make 33. The copies fill the first page and none is paid, so
  // the paid G-0412 appears only with the 3 that remain.
  for (let i = 0; i < 30; i++) recibidas.push({ ...modelo, id: 5000 + i, numero: `X-${i}` });
  platform.fault({ path: `${RECIBIDAS}/resumen`, answer: refuse(403, 'sin_acceso') });
  await page.route(/estado=propuesta/, (route) => route.abort());
  await abrirFinanzas(app, '/compras?tercero=15&pago=pagadas&desde=2024-01-01&hasta=2026-03-10');
  await expect(texto(page, 'Ninguna pagada en esta página')).toBeVisible();
  await expect(texto(page, '0 de 33')).toBeVisible();
  await boton(page, 'Cargar más (3 restantes)').click();
  await expect(filas(page)).toHaveText([/G-0412/]);
  await boton(page, 'Un proveedor').click();
  await expect(texto(page, '5 de 39')).toBeVisible();
  await expect(boton(page, 'Pendiente de pago —')).toBeVisible();
  await expect(texto(page, 'Gastos por mes')).toBeHidden();
  await expect(boton(page, 'Bandeja')).not.toContainText('revisar');
});

test('of 300 rows only those in sight are drawn, and a further page keeps the place', async ({
  app,
  page,
  platform,
}) => {
  const { recibidas } = platform.of(finanzas).sociedad('FARO');
  const modelo = recibidas.find(({ id }) => id === 209)!;
  // The 320 copies and the 5 rows already there make 325. The routes below turn a limit of 30 into
  // 300 and one of 60 into 600, so 25 remain after the first page.
  for (let i = 1; i <= 320; i++) recibidas.push({ ...modelo, id: 6000 - i, numero: `X-${i}` });
  // The platform's first page is taken to be that long: nobody wants to watch ten taps.
  await page.route(/estado=validada.*limit=30$/, (route) =>
    route.continue({ url: `${route.request().url()}0` }),
  );
  await page.route(/estado=validada.*limit=60$/, (route) =>
    route.continue({ url: `${route.request().url()}0` }),
  );
  await abrirFinanzas(app, '/compras');
  // The wheel acts where the pointer is, so it is first put over the list.
  await boton(page, /X-1, /).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 50_000);
    await expect(boton(page, 'Cargar más (25 restantes)')).toBeInViewport({ timeout: 500 });
  }).toPass();
  expect(await filas(page).count()).toBeLessThan(40);
  await boton(page, 'Cargar más (25 restantes)').click();
  // With 300 rows loaded before, X-301 belongs to the added page. Seeing it together with X-300
  // shows that the list did not jump.
  await expect(boton(page, /X-301, /)).toBeInViewport();
  await expect(boton(page, /X-300, /)).toBeInViewport();
});
