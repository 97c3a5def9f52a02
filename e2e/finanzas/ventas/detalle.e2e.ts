/*
 * Checks the detail of a sale, mostly around its PDF: seen, shared, missing, arriving late or
 * asked for without coverage. Where a download competes with another screen or form, platform.hold
 * keeps it back until the user has moved on. What was shared is read from a record on the page's
 * window, so no system sheet is involved.
 */
import type { Page } from '@playwright/test';

import { refuse } from '../../../fake-api/http';
import { expect, test } from '../../support/test';
import { abrirFinanzas, boton, pestana, texto } from '../pasos';
import { fila, seLee, VENTAS } from './pasosVenta';

const PDF = `${VENTAS}/:id/pdf`;

/**
 * Given as a string, the expression runs in the page and needs no type for a property that window
 * does not declare.
 */
const compartidos = (page: Page) => page.evaluate('window.__KOVRI_SHARED__');

test('a link that names no invoice leads to the sales, in the one tab bar', async ({ app, page }) => {
  await abrirFinanzas(app, '/venta/ninguna');
  await expect(boton(page, 'Nueva factura')).toBeVisible();
  await expect(pestana(page, 'Ventas')).toHaveCount(1);
});

test('the PDF is seen and shared with one download, after one that was missing', async ({
  app,
  page,
  platform,
}) => {
  // Only the first download is refused, so the same button works at the second try.
  platform.fault({ path: PDF, answer: refuse(404, 'no_encontrado'), times: 1 });
  await abrirFinanzas(app, '/venta/110');
  await boton(page, 'Ver PDF').click();
  await seLee(page, 'No se pudo cargar el PDF', 'El PDF de esta factura no está disponible');

  await boton(page, 'Ver PDF').click();
  await expect(page.frameLocator('iframe').locator('canvas')).toHaveCount(1);
  await boton(page, 'Cerrar').click();
  await boton(page, 'Más acciones').click();
  await boton(page, 'Compartir PDF').click();
  await expect
    .poll(() => compartidos(page))
    .toEqual([
      {
        mimeType: 'application/pdf',
        uti: 'com.adobe.pdf',
        title: 'Factura F2026-003',
        size: expect.any(Number),
      },
    ]);
  // From here the device cannot share, though it could a moment ago: the app has to ask each time.
  await app.device('sharing', { status: 'unavailable' });
  await boton(page, 'Compartir').click();
  await seLee(page, 'Este dispositivo no permite compartir ficheros');
  // One refused and one good. Both attempts to share used the file that had already been
  // downloaded to be seen.
  expect(platform.sent('GET', PDF)).toHaveLength(2);
});

test('a corrected invoice says so in words, and its late PDF does not open over the next', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/venta/105');
  await boton(page, 'Más acciones').click();
  await seLee(page, 'Esta factura ya está rectificada.', 'Pagada · Contabilizada');
  await expect(boton(page, 'Crear rectificativa')).toBeHidden();
  // Closes the menu, which would otherwise stay over the button tapped next.
  await page.keyboard.press('Escape');

  // The PDF of invoice 105 is held until the screen shows R2025-001, the one that corrects it.
  const lento = platform.hold('GET', PDF);
  await boton(page, 'Ver PDF').click();
  await page.getByRole('link', { name: 'Rectificada por R2025-001' }).click();
  await seLee(page, 'Rectificativa R2025-001', '−121,00 €');
  lento.release();
  await boton(page, 'Compartir').click();
  await expect.poll(() => compartidos(page)).toMatchObject([{ title: 'Factura R2025-001' }]);
  // Checked after a whole share has gone through. Straight after the release it would hold even if
  // the late PDF were about to open.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a late PDF does not open over a collection that is being entered', async ({ app, page, platform }) => {
  await abrirFinanzas(app, '/venta/110');
  const lento = platform.hold('GET', PDF);
  await boton(page, 'Ver PDF').click();
  await boton(page, 'Registrar cobro').click();
  // The wait is set up before the release, or the download could finish unnoticed. It makes sure
  // the PDF has arrived before the amount is typed.
  const llegado = page.waitForEvent('requestfinished', (pedido) => pedido.url().includes('/pdf'));
  lento.release();
  await llegado;
  await page.getByLabel('Importe del cobro').fill('63');
  await page.getByRole('radio', { name: /Cuenta principal/ }).click();
  await boton(page, 'Confirmar cobro de 63,00 €').click();
  await seLee(page, 'Cobro registrado');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Discarding the late PDF must not spoil the button: a new tap still opens it.
  await boton(page, 'Ver PDF').click();
  await expect(page.frameLocator('iframe').locator('canvas')).toHaveCount(1);
});

test('after a restart without coverage the detail is there, without its writes', async ({
  app,
  page,
  platform,
}) => {
  await abrirFinanzas(app, '/ventas');
  await fila(page, 'F2026-003').click();
  await expect(boton(page, 'Registrar cobro')).toBeVisible();
  // The reload must not come before the detail is stored. The backslash is there because the
  // stored text, already JSON, is turned into JSON once more.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toMatch(/venta\\",110/);

  // The platform is out of reach before the reload, so the figures shown afterwards come from what
  // was stored.
  platform.reach(false);
  await page.reload();
  await seLee(page, 'Pendiente de cobro: 263,00 € · cobrado 100,00 €');
  await app.cutNetwork();
  await seLee(page, 'Sin conexión: las escrituras se desactivan hasta que vuelva la red.');
  // The last digit is left open, as the minute depends on how long the earlier steps took.
  await expect(texto(page, /^Datos de las 10:0\d · sin conexión$/)).toBeVisible();
  for (const escritura of ['Registrar cobro', 'Email', /^Cobro de/])
    await expect(boton(page, escritura)).toBeHidden();
  // Reading is still offered without a network, unlike the writes above, and it fails with a
  // message.
  await boton(page, 'Ver PDF').click();
  await seLee(page, 'No se pudo cargar el PDF');
});
