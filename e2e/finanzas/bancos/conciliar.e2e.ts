import { finanzas } from '../../../fake-api/areas/finanzas';
import { ok, refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, actualizar, boton, elegirSociedad, pestana, texto } from '../pasos';
import { anillo, CASAR, casilla, conciliado, hoja, MOVIMIENTO } from './pasos';

test('one tap pays a fitting invoice everywhere, and the undo restores every figure', async ({
  app,
  page,
}) => {
  const volver = () => boton(page, 'Volver').click();
  const recibo = boton(page, /RECIBO EDITORIAL SEÑAL/);

  /** From the panel through the purchases and the accounts to the statement, each loaded before the write. */
  async function recorrer(cifras: { porPagar: number; deuda: string; porConciliar: number }) {
    await pestana(page, 'Compras').click();
    await expect(texto(page, cifras.deuda)).toBeVisible();
    await pestana(page, 'Inicio').click();
    await expect(boton(page, `${cifras.porPagar} compras por pagar`)).toBeVisible();
    await boton(page, `${cifras.porConciliar} movimientos por conciliar`).click();
    await boton(page, new RegExp(`^Cuenta principal, .* ${cifras.porConciliar} pendientes$`)).click();
  }
  const alPrincipio = { porPagar: 4, deuda: '1.126,00 €', porConciliar: 6 };
  async function alPanel() {
    for (const ruta of [/\/banco\/1/, /\/bancos/, /\/panel/]) {
      await volver();
      await expect(page).toHaveURL(ruta);
    }
  }

  await abrirFinanzas(app);
  await recorrer(alPrincipio);
  await recibo.click();
  await boton(page, /^Editorial Señal, .*, propuesta principal$/).click();
  await expect(hoja(page)).toContainText(
    'La factura E-2291 de Editorial Señal, S.L. quedará pagada con este movimiento por 121,00 €.',
  );
  await boton(page, 'Casar').click();
  await expect(texto(page, 'Movimiento casado con la factura')).toBeVisible();
  await page.getByRole('link', { name: 'Factura recibida E-2291' }).click();
  await expect(texto(page, 'Pagada').first()).toBeVisible();
  await volver();
  await expect(conciliado(page)).toBeVisible();
  await alPanel();
  await recorrer({ porPagar: 3, deuda: '1.005,00 €', porConciliar: 5 });

  await page.getByLabel('Estado', { exact: true }).getByText('Todos').click();
  await recibo.click();
  await boton(page, 'Deshacer casación').click();
  await boton(page, 'Deshacer').click();
  await expect(texto(page, 'Casación deshecha')).toBeVisible();
  await expect(anillo(page, 'Conciliado 0 %, quedan 121,00 €')).toBeVisible();
  await alPanel();
  await recorrer(alPrincipio);
});

test('two invoices, one from the search, are matched once their difference has a reason', async ({
  app,
  page,
  platform,
}) => {
  const faro = platform.of(finanzas).sociedad('FARO');
  // 242 € of fuel and the 400 € still owed to the garage, and 3 € more.
  faro.movimientos.find(({ id }) => id === 304)!.importe = -645_00;
  await abrirFinanzas(app, '/movimiento/304');
  await boton(page, 'Gasóleos del Norte, S.A., G-1247 · total 242,00 €, 242,00 €').click();
  await expect(texto(page, 'Faltan más de 50 €: busca otro documento o crea uno nuevo.')).toBeVisible();
  await expect(boton(page, 'Confirmar')).toBeDisabled();

  platform.fault({ path: '/mobile/finanzas/recibidas', times: 1, answer: { status: 403 } });
  await boton(page, 'Buscar otro documento').click();
  await boton(page, 'Reintentar').click();
  await expect(boton(page, 'Gasóleos del Norte, S.A., G-1247, pendiente 242,00 €')).toBeDisabled();
  await page.getByLabel('Buscar documento').fill(' arga ');
  await expect(boton(page, /G-1247, pendiente/)).toBeHidden();
  await boton(page, 'Talleres Arga, S.L., T-0954, pendiente 400,00 €').click();
  await expect(texto(page, 'Otros documentos')).toBeVisible();
  await expect(texto(page, 'Falta una diferencia de 3,00 €: se pedirá el motivo.')).toBeVisible();

  const linea = platform.hold('POST', CASAR);
  await boton(page, 'Confirmar').dblclick();
  await casilla(page).click();
  await expect(texto(page, 'Seleccionados 3 · sobran 360,00 €')).toBeVisible();
  linea.release();
  await expect(hoja(page)).toContainText('Hay una diferencia de 3,00 € entre');
  await page.getByLabel('Motivo de la diferencia').fill('  banc ');
  await expect(boton(page, 'Casar con diferencia')).toBeDisabled();
  await page.getByLabel('Motivo de la diferencia').fill(' Comisión del recibo ');
  await boton(page, 'Casar con diferencia').click();
  await expect(texto(page, 'Movimiento casado con 2 facturas')).toBeVisible();
  await expect(conciliado(page)).toBeVisible();
  await expect(texto(page, 'Recibida · T-0954 · total 605,00 €')).toBeVisible();
  const items = [
    { tipo: 'recibida', id: 209, importe: 242 },
    { tipo: 'recibida', id: 207, importe: 400 },
  ];
  expect(platform.sent('POST', CASAR).map(({ body }) => body)).toEqual([
    { empresa: 'FARO', items },
    { empresa: 'FARO', items, forzar_diferencia: { motivo: 'Comisión del recibo' } },
  ]);

  await boton(page, 'Deshacer casación').first().click();
  await boton(page, 'Deshacer').click();
  await expect(anillo(page, 'Conciliado 38 %, quedan 403,00 €')).toBeVisible();
  await expect(texto(page, 'Apuntes del Diario')).toBeHidden();
  expect(platform.sent('GET', MOVIMIENTO)).toHaveLength(1);
});

test('a journal line reconciles a movement, never beside an invoice, and is freed again', async ({
  app,
  page,
  platform,
}) => {
  const { apuntes, recibidas } = platform.of(finanzas).sociedad('FARO');
  apuntes.push({
    ...apuntes.find(({ id }) => id === 401)!,
    id: 403,
    concepto: ' ',
    asiento: 90,
    importe: -11_50,
  });
  recibidas.find(({ id }) => id === 208)!.total = 12_00;
  await abrirFinanzas(app, '/movimiento/301');
  const comision = boton(page, /^Comisión de mantenimiento, 2 mar 2026 · asiento nº \d+ · 5720001, -12,00 €/);

  await casilla(page).click();
  await expect(texto(page, 'Cuadra: se casa con las facturas.')).toBeVisible();
  await expect(comision).toBeDisabled();
  await boton(page, 'Quitar selección').click();
  await boton(page, 'Asiento nº 90, 2 mar 2026 · 5720001, -11,50 €').click();
  await expect(texto(page, 'Los apuntes tienen que cuadrar exactamente con el movimiento.')).toBeVisible();
  await expect(boton(page, 'Confirmar')).toBeDisabled();
  await expect(boton(page, /^Editorial Señal/)).toBeDisabled();
  await expect(boton(page, 'Buscar otro documento')).toBeDisabled();

  await page.getByRole('radio', { name: 'Elegir este apunte' }).click();
  platform.fault({ path: `${MOVIMIENTO}/conciliar`, times: 1, answer: refuse(422, 'no_cuadra') });
  await boton(page, 'Confirmar').click();
  await expect(texto(page, 'No se pudo conciliar')).toBeVisible();
  await page.getByRole('radio', { name: 'Quitar la elección' }).click();
  await comision.click();
  await expect(hoja(page)).toContainText('conciliado con «Comisión de mantenimiento» por 12,00 €.');
  await boton(page, 'Conciliar').click();
  await expect(texto(page, 'Conciliado con el Diario')).toBeVisible();
  expect(platform.sent('POST', `${MOVIMIENTO}/conciliar`).at(-1)!.body.apunte_ids).toEqual([401]);

  await boton(page, 'Deshacer conciliación').click();
  await boton(page, 'Deshacer').click();
  await expect(anillo(page, 'Conciliado 0 %, quedan 12,00 €')).toBeVisible();
  await expect(comision).toBeEnabled();
});

test('a movement that was settled elsewhere meanwhile is shown as it stands', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/movimiento/303');
  await casilla(page).click();
  platform
    .of(finanzas)
    .sociedad('FARO')
    .apuntes.find(({ id }) => id === 401)!.movimientoId = 303;
  await boton(page, 'Confirmar').click();
  await expect(texto(page, 'Ya se concilió desde la web')).toBeVisible();
  await expect(texto(page, 'Conciliado con el Diario')).toBeVisible();
  await expect(boton(page, 'Confirmar')).toBeHidden();
});

test('a match whose answer is lost is booked once, for no more than the movement', async ({
  app,
  page,
  platform,
}) => {
  const faro = platform.of(finanzas).sociedad('FARO');
  faro.movimientos.find(({ id }) => id === 302)!.importe = 1199_99;
  platform.fault({ path: CASAR, times: 1, drop: 'answer' });
  await abrirFinanzas(app, '/movimiento/302');
  await boton(page, /^Transportes Ebro, .*, propuesta principal$/).click();
  await expect(hoja(page)).toContainText('Casar el cobro');
  await boton(page, 'Casar').dblclick();
  await expect(texto(page, 'No se pudo completar')).toBeVisible();
  await expect(conciliado(page)).toBeVisible();
  expect(platform.sent('POST', CASAR)).toHaveLength(1);
  expect(faro.emitidas.find(({ id }) => id === 111)!.pagos).toMatchObject([{ importe: 1199_99 }]);
});

test('a refused match keeps its selection, and a difference that comes late is only told', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/movimiento/304');
  await casilla(page).click();
  await casilla(page).click();
  platform.fault({ path: CASAR, times: 1, answer: refuse(403, 'solo_lectura') });
  await boton(page, 'Confirmar').click();
  await expect(texto(page, 'Este perfil no tiene acceso a finanzas.')).toBeVisible();
  await expect(texto(page, 'Seleccionados 2 · quedan 3,00 €')).toBeVisible();

  const linea = platform.hold('POST', CASAR);
  await boton(page, 'Confirmar').click();
  await boton(page, 'Nuevo documento').click();
  await expect(page).toHaveURL(/compra\/nueva\?banco_mov_id=304/);
  linea.release();
  await expect(texto(page, /^Las cifras no cuadran del todo: hace falta un motivo/)).toBeVisible();
  await expect(hoja(page)).toBeHidden();
});

test('a company that may only be consulted shows its proposals and offers no write', async ({
  app,
  page,
}) => {
  await abrirFinanzas(app);
  await elegirSociedad(page, 'Faro Norte Formación, S.L.');
  await app.open('/movimiento/331');
  await expect(texto(page, 'Tu perfil solo puede consultar esta sociedad.')).toBeVisible();
  await expect(boton(page, /^Motos Ultzama/)).toBeDisabled();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(boton(page, 'Nuevo documento')).toBeHidden();

  await app.open('/movimiento/303');
  await expect(texto(page, 'No está disponible en esta sociedad.')).toBeVisible();
});

test('a movement that comes with hardly anything is still drawn', async ({ app, page, platform }) => {
  const responder = (mas: object) =>
    platform.fault({
      path: MOVIMIENTO,
      times: 1,
      answer: ok({ id: 303, cuenta_id: '1', importe: '-100', ...mas }),
    });
  responder({ conciliado: null, propuestas: { facturas: [{ documento: { id: 9 }, importe_pendiente: 5 }] } });
  await abrirFinanzas(app, '/movimiento/303');
  await expect(texto(page, 'Sin concepto')).toBeVisible();
  await expect(texto(page, /^Cuenta principal · ES/)).toBeVisible();
  await expect(anillo(page, 'Conciliado 0 %, quedan 100,00 €')).toBeVisible();
  await expect(
    boton(page, 'Proveedor sin identificar, Sin número, 5,00 €, propuesta principal'),
  ).toBeVisible();

  responder({ conciliado: { restante: 0 } });
  await actualizar(page);
  await expect(texto(page, /^Este movimiento figura como conciliado pero no trae detalle/)).toBeVisible();
});

test('a chosen invoice is sent with the amount that a reload shows for it', async ({
  app,
  page,
  platform,
}) => {
  const faro = platform.of(finanzas).sociedad('FARO');
  await abrirFinanzas(app, '/movimiento/303');
  await casilla(page).click();
  faro.recibidas.find(({ id }) => id === 208)!.total = 100_00;
  await actualizar(page);
  await expect(texto(page, 'Seleccionados 1 · quedan 21,00 €')).toBeVisible();
  await boton(page, 'Confirmar').click();
  await expect(hoja(page)).toContainText('Hay una diferencia de 21,00 € entre');
  expect(platform.sent('POST', CASAR)[0]!.body.items).toEqual([{ tipo: 'recibida', id: 208, importe: 100 }]);
});

test('accounts that do not answer hold up neither a booked match nor the truth about a lost undo', async ({
  app,
  page,
  platform,
}) => {
  platform.hold('GET', '/mobile/finanzas/bancos');
  await abrirFinanzas(app, '/movimiento/303');
  await boton(page, /^Editorial Señal, .*, propuesta principal$/).click();
  await boton(page, 'Casar').click();
  await expect(texto(page, 'Movimiento casado con la factura')).toBeVisible();
  await expect(hoja(page)).toBeHidden();

  platform.fault({ path: '/mobile/finanzas/bancos/casaciones/:id', times: 1, drop: 'answer' });
  await boton(page, 'Deshacer casación').click();
  await boton(page, 'Deshacer').click();
  await expect(anillo(page, 'Conciliado 0 %, quedan 121,00 €')).toBeVisible();
});

test('a sale that is partly collected is offered with the rest, also when the platform does not say it', async ({
  app,
  page,
  platform,
}) => {
  platform.fault({
    path: '/mobile/finanzas/ventas',
    answer: ok({ items: [{ id: 110, numero: 'F2026-003', total: 363, cobrado: 100 }] }),
  });
  await abrirFinanzas(app, '/movimiento/306');
  await boton(page, 'Buscar otro documento').click();
  await expect(boton(page, 'Sin identificar, F2026-003, pendiente 263,00 €')).toBeVisible();
});
