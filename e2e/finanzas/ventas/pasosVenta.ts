/*
 * Locators and checks for the sales screens.
 */
import type { Page } from '@playwright/test';

import { expect } from '../../support/test';
import { boton, texto } from '../pasos';

export const VENTAS = '/mobile/finanzas/ventas';

export async function seLee(page: Page, ...textos: string[]) {
  for (const uno of textos) await expect(texto(page, uno).first()).toBeVisible();
}

/** A sale's row in the list. */
export const fila = (page: Page, numero: string) => boton(page, new RegExp(`, ${numero}, `));
