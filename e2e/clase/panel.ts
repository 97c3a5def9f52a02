import type { Page } from '@playwright/test';

export const PROFESOR = { edition: 'pumo-pro', as: 'profesor@kovri.test' } as const;
export const CLASE = '/mobile/profesor/clases/:id';

/** What a journey through the panel of a class taps and reads. */
export const panelDe = (page: Page) => ({
  boton: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
  /** In the sheet that is open. */
  enHoja: (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).last(),
  enDialogo: (name: string) => page.getByRole('alertdialog').getByRole('button', { name, exact: true }),
  texto: (text: string | RegExp) => page.getByText(text, { exact: true }),
});
