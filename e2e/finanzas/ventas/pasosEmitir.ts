/*
 * Shared steps and locators for the forms that issue invoices and corrections, found by their
 * accessible names.
 */
import type { Page } from '@playwright/test';

import { boton } from '../pasos';

export const VENTAS = '/mobile/finanzas/ventas';

/**
 * Open at the end, because the rest of the sentence varies.
 */
export const PUEDE_QUE_YA = /^Puede que ya se haya emitido: compruébalo en Ventas antes de repetir\. La /;

export const campo = (page: Page, label: string) => page.getByLabel(label, { exact: true });

export const linea = (page: Page, n: number) => page.getByRole('group', { name: `Línea ${n}`, exact: true });

/** The card of totals, row after row. */
export const totales = (page: Page) => page.getByRole('group', { name: 'Totales' }).locator('> div');

/**
 * Searches by the first five letters, then waits for the dialog to close so that the form can be
 * used again.
 */
export async function elegirCliente(page: Page, nombre: string) {
  await boton(page, /^Cliente: /).click();
  await campo(page, 'Buscar cliente').fill(nombre.slice(0, 5));
  await boton(page, nombre).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
}

export async function escribirLinea(page: Page, n: number, concepto: string, precio: string) {
  await campo(page, `Concepto de la línea ${n}`).fill(concepto);
  await campo(page, `Precio de la línea ${n}`).fill(precio);
}
