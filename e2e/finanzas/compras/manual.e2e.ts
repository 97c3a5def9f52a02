/*
 * Tests the form for entering a purchase by hand, opened from the list or from a bank movement.
 * Each test fills the form, saves it with a POST to `MANUAL`, and then checks the screen it
 * returns to and what the platform received or stored. Faults and holds are set just before the
 * save they should meet, so that the loads before it are not disturbed.
 */
import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, elegirSociedad, texto } from '../pasos';

const MANUAL = '/mobile/finanzas/recibidas/manual';

const guardar = (page: Page) => boton(page, 'Guardar la compra');
const numero = (page: Page) => page.getByLabel('Número de la factura del proveedor');

async function elegirProveedor(page: Page, nombre: string) {
  await boton(page, /Elegir proveedor/).click();
  await page.getByLabel('Buscar proveedor').fill(nombre.slice(0, 5));
  await boton(page, nombre).click();
  // The search must be gone before the caller goes on to the fields of the form.
  await page.getByLabel('Buscar proveedor').waitFor({ state: 'detached' });
}

test('a purchase with withholding is entered by hand, and nothing typed is lost on the way', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/compras');
  await elegirSociedad(page, 'Andrés Vega Ríos');
  await boton(page, 'Compra manual').click();
  // The form names one thing to complete at a time: first the supplier, then the number, then the
  // lines.
  await expect(texto(page, 'Falta el proveedor')).toBeVisible();
  await elegirProveedor(page, 'Asesoría Lacunza');
  await expect(texto(page, 'Falta el número del proveedor')).toBeVisible();
  await numero(page).fill(' L-131 ');
  await expect(texto(page, 'Revisa las líneas')).toBeVisible();
  await expect(guardar(page)).toBeDisabled();

  await boton(page, 'Volver').click();
  await expect(texto(page, 'Si sales ahora, la compra no se creará.')).toBeVisible();
  await boton(page, 'Seguir editando').click();
  await boton(page, 'Poner vencimiento').click();
  await page.getByLabel('Concepto de la línea 1').fill('Cierre del ejercicio');
  await page.getByLabel('Base de la línea 1').fill('100');
  await page.getByLabel('Retención de la línea 1').fill('15');
  await boton(page, 'Añadir línea').click();
  await page.getByLabel('Base de la línea 2').fill('33,33');
  await expect(texto(page, '−15,00 €')).toBeVisible();

  platform.fault({ path: MANUAL, answer: refuse(400, 'cuenta_invalida'), times: 1 });
  await guardar(page).click();
  await expect(texto(page, 'Alguna cuenta no existe en el plan de esta sociedad.')).toBeVisible();
  // Holding the answer keeps the form in the middle of saving, where a second click must send
  // nothing and the lines must not change.
  const alta = platform.hold('POST', MANUAL);
  await guardar(page).dblclick();
  await expect(page.getByLabel('Base de la línea 1')).not.toBeEditable();
  await expect(boton(page, 'Quitar la línea 2')).toBeHidden();
  alta.release();
  await expect(texto(page, 'Pendiente de pago: 146,33 €')).toBeVisible();
  await boton(page, 'Volver').click();
  // The new 146,33 comes on top of 106,00 that was already to be paid.
  await expect(boton(page, 'Pendiente de pago 252,33 €')).toBeVisible();
  // The first request is the refused one and is skipped. A single body after it proves that the
  // double click saved once; it also shows the number trimmed and an empty concept replaced by
  // "Sin concepto".
  expect(
    platform
      .sent('POST', MANUAL)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([
    {
      empresa: 'VEGA',
      proveedor: { contacto_id: 22, cuenta_codigo: '4100001', nombre: 'Asesoría Lacunza', nif: '33419075Y' },
      numero: 'L-131',
      fecha: '2026-03-10',
      vencimiento: '2026-03-10',
      lineas: [
        { concepto: 'Cierre del ejercicio', base: 100, iva_pct: 21, retencion_pct: 15, cuenta_codigo: null },
        { concepto: 'Sin concepto', base: 33.33, iva_pct: 21, retencion_pct: 0, cuenta_codigo: null },
      ],
    },
  ]);
});

test("a bank's charge becomes a purchase that adds up to it, and shows it at once", async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/movimiento/305');
  await boton(page, 'Nuevo documento').click();
  await expect(
    texto(page, 'Nace de un cargo del banco de 60,50 €: al guardar queda casada con él.'),
  ).toBeVisible();
  // Nothing has been typed yet, so leaving asks for no confirmation.
  await boton(page, 'Volver').click();

  await boton(page, 'Nuevo documento').click();
  await elegirProveedor(page, 'Talleres Arga, S.L.');
  await numero(page).fill('LV-88');
  // 49,99 plus 21 % rounds to 60,49, one cent short of the charge of 60,50; a base of 50 gives 50
  // + 10,50 and matches it.
  await page.getByLabel('Base de la línea 1').fill('49,99');
  await expect(texto(page, 'No cuadra con el movimiento (−0,01 €)')).toBeVisible();
  await expect(guardar(page)).toBeDisabled();
  await page.getByLabel('Base de la línea 1').fill('50');
  // The fresh reading of the movement is held back, so the button has to disappear on the strength
  // of the save alone. The purchase's number is looked for once the reading is released.
  const relectura = platform.hold('GET', '/mobile/finanzas/bancos/movimientos/305');
  await guardar(page).click();
  await expect(texto(page, 'Compra creada y casada con el movimiento')).toBeVisible();
  await expect(page).toHaveURL(/\/movimiento\/305$/);
  await expect(boton(page, 'Nuevo documento')).toBeHidden();
  relectura.release();
  await expect(texto(page, /LV-88/)).toBeVisible();
  // The date and the concept were not typed here: the form took them from the movement.
  expect(platform.sent('POST', MANUAL).map(({ body }) => body)).toMatchObject([
    {
      banco_mov_id: 305,
      fecha: '2026-03-07',
      lineas: [{ concepto: 'TARJETA LAVADERO LA ESPUMA', base: 50 }],
    },
  ]);
});

test('after a lost answer, saving again asks first and the list shows what was stored', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/compras');
  await boton(page, 'Compra manual').click();
  await elegirProveedor(page, 'Talleres Arga, S.L.');
  await numero(page).fill('T-1010');
  await page.getByLabel('Base de la línea 1').fill('10');
  platform.fault({ path: MANUAL, drop: 'answer' });
  await guardar(page).click();
  await expect(texto(page, 'Sin conexión')).toBeVisible();

  // The first save was stored although its answer was lost, so a second must warn before it sends
  // anything. Cancelling leaves a single invoice in the books.
  await guardar(page).click();
  await expect(
    texto(page, 'Puede que ya se haya creado: compruébalo en Compras antes de repetir.'),
  ).toBeVisible();
  await boton(page, 'Cancelar').click();
  await boton(page, 'Volver').click();
  await expect(texto(page, 'Salir sin guardar')).toBeVisible();
  // The usual text would promise that nothing is created, which the form cannot know after a lost
  // answer.
  await expect(texto(page, 'Si sales ahora, la compra no se creará.')).toBeHidden();
  await boton(page, 'Descartar').click();
  // A base of 10 with 21 % makes 12,10, and the row shows without asking for a refresh.
  await expect(boton(page, /T-1010, 12,10 €/)).toBeVisible();
  const { recibidas } = platform.of(finanzas).sociedad('FARO');
  expect(recibidas.filter((una) => una.numero === 'T-1010')).toHaveLength(1);
});
