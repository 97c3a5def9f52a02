import { finanzas } from '../../../fake-api/areas/finanzas';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, texto } from '../pasos';

const CUENTAS = '/mobile/finanzas/bancos';
const MOVIMIENTOS = `${CUENTAS}/:id/movimientos`;

test("the accounts say what is left to settle, and an account's movements are filtered and paged", async ({
  app,
  page,
  platform,
}) => {
  const { movimientos } = platform.of(finanzas).sociedad('FARO');
  for (let i = 0; i < 35; i++)
    movimientos.push({
      id: 900 + i,
      cuentaId: 1,
      fecha: '2026-01-15',
      concepto: `PEAJE ${i}`,
      importe: -2_00,
    });
  platform.fault({ path: CUENTAS, times: 1, answer: { status: 403 } });
  await abrirFinanzas(app, '/bancos');
  await expect(page.getByLabel('— movimientos por conciliar')).toBeVisible();
  await boton(page, 'Reintentar').click();
  await expect(page.getByLabel('41 movimientos por conciliar').filter({ visible: true })).toBeVisible();
  await expect(page.getByRole('alert')).toContainText('Último movimiento cargado: 1 feb 2026 · 37 días');
  await expect(texto(page, 'Saldo contable')).toHaveCount(1);

  await boton(page, 'Cuenta principal, saldo 12.573,00 €, 41 pendientes').click();
  await expect(boton(page, '7 mar 2026, TARJETA LAVADERO LA ESPUMA, -60,50 €, 0 % conciliado')).toBeVisible();
  const pedido = () => platform.sent('GET', MOVIMIENTOS).at(-1)!.query;
  const anio = { empresa: 'FARO', desde: '2026-01-01', hasta: '2026-03-10' };
  expect(pedido()).toEqual({ ...anio, estado: 'pendientes', limit: '30' });
  await expect(boton(page, 'Cargar más')).toHaveText('Cargar más (11)');
  await boton(page, 'Cargar más').click();
  await expect(boton(page, 'Cargar más')).toBeHidden();
  expect(pedido().limit).toBe('60');

  await page.getByLabel('Buscar movimientos').fill(' nada ');
  await expect(texto(page, 'Nada pendiente de conciliar')).toBeVisible();
  await expect(texto(page, 'Año 2026 · «nada»')).toBeVisible();
  await page.getByLabel('Estado', { exact: true }).getByText('Todos').click();
  await boton(page, 'Salidas').click();
  await expect(texto(page, 'Sin movimientos con estos filtros')).toBeVisible();
  expect(pedido()).toEqual({ ...anio, sentido: 'salidas', q: 'nada', limit: '30' });
});

test('an only account takes the place of the list', async ({ app, page, platform }) => {
  platform.of(finanzas).sociedad('FARO').bancos.pop();
  await abrirFinanzas(app, '/mas');
  await boton(page, /^Bancos/).click();
  await expect(page.getByRole('heading', { name: 'Cuenta principal' })).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/mas$/);
});

test('a list that gets shorter while its rows are being measured keeps them apart', async ({ app, page }) => {
  await abrirFinanzas(app, '/banco/1');
  const filas = boton(page, /conciliado/);
  async function ver(estado: string, cuantas: number) {
    await page.getByLabel('Estado', { exact: true }).getByText(estado).click();
    await expect(filas).toHaveCount(cuantas);
  }
  await ver('Todos', 10);
  await ver('Conciliados', 4);
  await ver('Pendientes', 6);
  // A browser tells a row's size a moment later: not before the clock runs again.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 2000);
  await ver('Todos', 10);
  await ver('Conciliados', 4);
  await page.clock.runFor(1000);
  const bordes = await filas.evaluateAll((todas) =>
    todas
      .map((una) => una.getBoundingClientRect())
      .sort((una, otra) => una.top - otra.top)
      .flatMap(({ top, bottom }) => [top, bottom]),
  );
  expect(bordes).toEqual(bordes.toSorted((a, b) => a - b));
});
