import type { Page } from '@playwright/test';

import { expect } from '../../support/test';
import { boton, texto } from '../pasos';

export const VENTAS = '/mobile/finanzas/ventas';

export async function seLee(page: Page, ...textos: string[]) {
  for (const uno of textos) await expect(texto(page, uno).first()).toBeVisible();
}

/** A sale's row in the list. */
export const fila = (page: Page, numero: string) => boton(page, new RegExp(`, ${numero}, `));

/** A failed query is tried twice more: this lets the pauses pass. */
export const trasReintentos = (page: Page, mensaje: string) =>
  expect(async () => {
    await page.clock.fastForward(3_000);
    await expect(texto(page, mensaje).first()).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [50] });
