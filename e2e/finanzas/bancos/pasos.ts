import type { Page } from '@playwright/test';

export const MOVIMIENTO = '/mobile/finanzas/bancos/movimientos/:id';
export const CASAR = `${MOVIMIENTO}/casar`;

export const anillo = (page: Page, name: string) => page.getByRole('progressbar', { name, exact: true });

export const conciliado = (page: Page) => anillo(page, 'Conciliado al 100 %');

/** The box of the first proposal that is not chosen yet. */
export const casilla = (page: Page) => page.getByRole('checkbox', { name: 'Añadir a la selección' }).first();

export const hoja = (page: Page) => page.getByRole('dialog');
