/*
 * Tests payroll, the staff list and payments as the office sees them. `ok` and `refuse` build the
 * answers given to `platform.fault`, and the log of requests shows what was asked for, with which
 * month or headers. Payroll and payments are also fed sparse records, to check what is displayed
 * for a missing value.
 */
import { ok, refuse } from '../../fake-api/http';
import { boton } from '../support/locators';
import { expect, test } from '../support/test';

test.beforeEach(({ app }) => app.prepare({ as: 'oficina@kovri.test' }));

test('payroll goes across the end of a year, past a month that fails', async ({ app, page, platform }) => {
  const anterior = boton(page, 'Mes anterior');
  await app.open('/rrhh');
  await boton(page, 'Nóminas').click();
  await expect(page.getByLabel('Total Bruto: 8050,00')).toBeVisible();
  await expect(page.getByLabel('Total Neto: 6560,75')).toBeVisible();
  await expect(page.getByText('-342,25')).toBeVisible();

  // Each fault covers one request and is set just before the tap that uses it: February is
  // refused, January comes sparse, December is answered by the fake platform itself.
  platform.fault({ path: '/mobile/nominas', times: 1, answer: refuse(403, 'SIN_PERMISO') });
  await anterior.click();
  await expect(page.getByText('No se pudo cargar')).toBeVisible();
  await expect(page.getByText(/Total Bruto|No hay nóminas/)).toBeHidden();

  // No name gives `Empleado`, and a null net amount counts as 0,00 in the total.
  platform.fault({ path: '/mobile/nominas', times: 1, answer: ok({ nominas: [{ id: 1, liquido: null }] }) });
  await anterior.click();
  await expect(page.getByText('Empleado', { exact: true })).toBeVisible();
  await expect(page.getByLabel('Total Neto: 0,00')).toBeVisible();

  await anterior.click();
  await expect(page.getByText('Diciembre 2025')).toBeVisible();
  await expect(page.getByLabel('Total Bruto: 16.100,00')).toBeVisible();
  await boton(page, 'Mes siguiente').click();
  await expect(page.getByText('Enero 2026')).toBeVisible();
  // Month 1 of 2026 is followed by month 12 of 2025. The step forward to January adds no fifth
  // request.
  expect(platform.sent('GET', '/mobile/nominas').map(({ query }) => `${query.mes}/${query.anio}`)).toEqual([
    '3/2026',
    '2/2026',
    '1/2026',
    '12/2025',
  ]);
});

test('the staff is searched on the phone, and a portrait is asked for without the token', async ({
  app,
  page,
  platform,
}) => {
  const buscador = page.getByPlaceholder('Buscar por nombre o DNI...');
  await app.open('/personal');
  await expect(boton(page, /Javier Santos.*Baja/)).toBeVisible();
  // Portrait requests may trail the rows, so the log is polled until it has an entry for the next
  // line to read.
  await expect.poll(() => platform.sent('GET', '/retratos/:nombre')).not.toEqual([]);
  expect(platform.sent('GET', '/retratos/:nombre')[0]!.headers.authorization).toBeUndefined();

  await buscador.fill('918r');
  await expect(page.getByText('Javier Santos Mora')).toBeHidden();
  await boton(page, /Marta Gil.*Activo/).click();
  await expect(page.getByText('La ficha del empleado aún no está disponible en la app')).toBeVisible();
  await buscador.fill('nadie');
  await expect(page.getByText('Sin resultados')).toBeVisible();
  // Two searches and still one request: the filter runs on the rows already loaded.
  expect(platform.sent('GET', '/mobile/employees')).toHaveLength(1);
});

test('payments are listed, a bare one too, and a new one is left to the web', async ({
  app,
  page,
  platform,
}) => {
  // 23:30 in UTC is 00:30 of the next day in Spain in winter, so the row must say 10/03/2026. The
  // amount is text and gains its second decimal: 62.1 becomes 62,10.
  const pago = { id: 2, metodo_pago: 'tarjeta de empresa', importe: '62.1', fecha: '2026-03-09 23:30:00+00' };
  platform.fault({ path: '/mobile/pagos', answer: ok({ pagos: [{ id: 1, recibo_id: 7 }, pago] }) });
  await app.open('/pagos');
  await expect(boton(page, /Tarjeta De Empresa 62,10.€ 10\/03\/2026$/)).toBeVisible();
  await boton(page, /Destinatario N\/A 0,00.€ Con recibo/).click();
  await expect(page.getByText('El detalle del pago aún no está disponible en la app')).toBeVisible();
  await boton(page, 'Nuevo pago').click();
  await expect(page.getByText('hazlo desde la web')).toBeVisible();
});
