/*
 * Checks the finance panel: its figures by period and company, the counters that lead to filtered
 * lists, and what is shown when the platform is slow, fails or cannot be reached. Most checks go
 * through accessible labels, where a figure and its name form one text. Dates matter here: the app
 * starts on 10 March 2026, and two tests move the clock to reach a new year. A fault without times
 * lasts until heal(), which is why the tests heal before they retry.
 */
import type { Page } from '@playwright/test';

import { ok, refuse } from '../../fake-api/http';
import { expect, test } from '../support/test';
import { abrirFinanzas, actualizar, boton, elegirSociedad, pestana, texto } from './pasos';

const INICIO = '/mobile/finanzas/inicio';

const periodo = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/**
 * Waits for the labels one after another. They must match in full: otherwise '2 facturas por
 * revisar' would also accept a count of 12.
 */
async function seLee(page: Page, ...etiquetas: string[]) {
  for (const etiqueta of etiquetas) await expect(page.getByLabel(etiqueta, { exact: true })).toBeVisible();
}

test('the panel follows its periods, and keeps the chosen one over a restart', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app);
  // Until 10 March of last year: 2.000 € less 800 €.
  await seLee(
    page,
    'Resultado 2.300,00 €',
    'Ingresos 4.200,00 €',
    'Gastos 1.900,00 €',
    'Variación +91,7 % frente al año anterior',
  );
  await seLee(
    page,
    '2 facturas por revisar',
    '6 movimientos por conciliar',
    '4 compras por pagar',
    '1 cobro vencido',
  );
  await expect(texto(page, '1 correo espera decisión en la web')).toBeVisible();

  await boton(page, 'Febrero 2026: ingresos 300,00 €, gastos 800,00 €').click();
  await expect(texto(page, '800,00 €')).toBeVisible();
  await boton(page, 'Quitar selección').click();
  await expect(texto(page, 'Toca un mes para ver sus importes')).toBeVisible();

  await periodo(page, 'Mes').click();
  await seLee(page, 'Resultado 1.000,00 €', 'Sin variación disponible');
  await expect(texto(page, 'Mes · desde el 1 mar')).toBeVisible();
  expect(platform.sent('GET', INICIO).at(-1)?.query).toEqual({ empresa: 'FARO', periodo: 'mes' });

  await periodo(page, 'Año 2026').click();
  await seLee(page, 'Resultado 2.300,00 €');
  // The first tap only returns from the month to the year; a tap on the tab already chosen opens
  // the list of years.
  await periodo(page, 'Año 2026').click();
  await boton(page, '2025').click();
  // 173,3 % fits a previous result of 1.500,00: 2.600 over 1.500.
  await seLee(page, 'Resultado 4.100,00 €', 'Variación +173,3 % frente al año anterior');

  await page.reload();
  await expect(texto(page, 'Año 2025 · 1 ene – 31 dic 2025')).toBeVisible();
  await periodo(page, 'Semana').click();
  await expect(texto(page, 'Semana · desde el 9 mar')).toBeVisible();
  await periodo(page, 'Año 2026').click();

  // Thirty seconds before midnight in Spain, so the 61 seconds that follow end in 2027. The
  // current year was chosen again just before, and it has to move on with the calendar.
  await page.clock.setSystemTime(new Date('2026-12-31T23:59:30+01:00'));
  await page.clock.fastForward(61_000);
  await expect(periodo(page, 'Año 2027')).toHaveAttribute('aria-selected', 'true');
});

test('a counter leads past the summary to its rows, which a failed summary does not hold up', async ({
  app,
  page,
  platform,
}) => {
  // Only the summary fails. The rows have their own request, and the missing figures show a dash
  // rather than zero.
  platform.fault({ path: '/mobile/finanzas/recibidas/resumen', answer: refuse(404, 'no_encontrado') });
  await abrirFinanzas(app);
  await boton(page, '4 compras por pagar').click();
  await seLee(page, 'Pendiente de pago —', 'Este mes —');
  await expect(texto(page, 'Gastos por mes')).toBeHidden();
  platform.heal();
  await boton(page, 'Reintentar').click();
  await seLee(page, 'Pendiente de pago 1.126,00 €');

  await pestana(page, 'Inicio').click();
  await boton(page, '1 cobro vencido').click();
  await expect(boton(page, 'Por cobrar')).toBeVisible();
  // The row has to be in view without scrolling by hand, which tells that the counter skipped the
  // summary above it.
  await expect(boton(page, /^Hugo Prieto Lara, .*242,00 €$/)).toBeInViewport();
});

test("in January every counter leads to last year's rows, whatever was searched or filtered before", async ({
  app,
  page,
}) => {
  // Picks out invoice rows by the number between commas in their name, such as ', T-0991, '.
  const filas = boton(page, /, [A-Z]+\d*-\d+, /);
  // Set before the app opens: on 2 January a list limited to the current year would be empty, so
  // the counters have to lift the date filter too.
  await page.clock.setSystemTime(new Date('2027-01-02T10:00:00+01:00'));
  await abrirFinanzas(app);
  await pestana(page, 'Compras').click();
  await page.getByLabel('Buscar compras').fill('nadie');
  await expect(texto(page, 'Sin compras con estos filtros')).toBeVisible();
  // Following the figure must clear the search that hid everything, or its four rows would not
  // appear.
  await boton(page, 'Pendiente de pago 1.126,00 €').click();
  await expect(filas).toHaveCount(4);
  await seLee(page, 'Por pagar', 'Todas las fechas');
  await expect(page.getByLabel('Buscar compras')).toHaveValue('');
  await boton(page, /^Bandeja/).click();
  await expect(texto(page, '2 facturas')).toBeVisible();
  await page.goBack();

  await pestana(page, 'Ventas').click();
  await boton(page, 'Pendiente de cobro 1.826,00 €').click();
  await expect(filas).toHaveCount(4);
  await boton(page, 'Filtros').click();
  await boton(page, 'Rectificativas').click();
  await boton(page, 'Listo').click();
  await expect(texto(page, 'Nada pendiente de cobro')).toBeVisible();
  await pestana(page, 'Inicio').click();
  // The local platform knows no figures of that year, but the rows lead to their lists.
  await boton(page, /^cobros vencidos/).click();
  // The credit note filter set above left no rows, so four of them prove that the counter dropped
  // it.
  await expect(filas).toHaveCount(4);

  await pestana(page, 'Inicio').click();
  await boton(page, /^movimientos por conciliar/).click();
  await boton(page, /^Cuenta principal/).click();
  await expect(boton(page, 'Todas las fechas')).toBeVisible();
  await expect(boton(page, /, 0 % conciliado$/)).toHaveCount(6);
});

test("on a slow line figures wait under another period, but never under another company's name", async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app);
  await seLee(page, 'Resultado 2.300,00 €');
  const linea = platform.hold('GET', INICIO);
  await periodo(page, 'Mes').click();
  // The tab is already the month, but '1 ene' is the start of the year's figures still on show;
  // the month's own answer would say '1 mar'.
  await expect(texto(page, 'Mes · desde el 1 ene')).toBeVisible();
  await periodo(page, 'Año 2026').click();

  await elegirSociedad(page, 'Faro Norte Formación, S.L.');
  // Figures may outlast a change of period but not of company, so until the answer comes there is
  // no data at all.
  await seLee(page, 'compras por pagar, sin datos');
  await expect(page.getByLabel(/^Resultado/)).toBeHidden();

  linea.release();
  await seLee(page, 'Resultado -200,00 €', '1 compra por pagar', '0 cobros vencidos');
  await expect(texto(page, 'Pérdida')).toBeVisible();
  await expect(boton(page, 'Escanear')).toBeDisabled();
  await expect(boton(page, 'Compra')).toContainText('Tu perfil solo puede consultar esta sociedad.');
});

test('a panel that fails says so, and a failed reload leaves the figures', async ({
  app,
  page,
  platform,
}) => {
  const negar = () => platform.fault({ path: INICIO, answer: refuse(404, 'no_encontrado') });
  negar();
  await abrirFinanzas(app);
  await expect(boton(page, 'Reintentar')).toBeVisible();
  await seLee(page, 'cobros vencidos, sin datos');
  await expect(texto(page, 'Últimos 12 meses')).toBeHidden();

  platform.heal();
  await boton(page, 'Reintentar').click();
  await seLee(page, 'Resultado 2.300,00 €');
  negar();
  await actualizar(page);
  await expect(texto(page, / Se enseñan los últimos datos\.$/)).toBeVisible();
  await seLee(page, 'Resultado 2.300,00 €', '4 compras por pagar');

  platform.heal();
  // A good answer with nulls is not a failure: it replaces the earlier figures, with a dash for
  // the result and no data for the counters.
  platform.fault({ path: INICIO, answer: ok({ desde: '2026-01-01', kpi: null, meses: null }) });
  await actualizar(page);
  await seLee(page, 'Resultado —', 'facturas por revisar, sin datos');

  await app.cutNetwork();
  // Accepts 10:00 to 10:09, so the minutes that pass during the test do not matter.
  await expect(texto(page, /^Datos de las 10:0\d · sin conexión$/)).toBeVisible();
  await expect(boton(page, 'Compra')).toBeDisabled();
  // Without a connection a purchase cannot be entered by hand, but scanning stays available.
  await expect(boton(page, 'Escanear')).toBeEnabled();
});
