import type { Page } from '@playwright/test';

export const OFICINA = { as: 'oficina@kovri.test' };

export const boton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Tabs that were left stay drawn behind the one in front. */
export const texto = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

/** What a pull does on a phone. */
export const actualizar = (page: Page) => boton(page, 'Actualizar').press('Enter');
