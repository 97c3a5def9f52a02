import type { Page } from '@playwright/test';
import { boton } from '../support/locators';

export const PROFESOR = { edition: 'pumo-pro', as: 'profesor@kovri.test' } as const;
export const CLASE = '/mobile/profesor/clases/:id';

/** What a journey through the panel of a class taps and reads. */
export const panelDe = (page: Page) => ({
  boton: (name: string | RegExp) => boton(page, name),
  /** In the sheet that is open. */
  enHoja: (name: string | RegExp) => boton(page.getByRole('dialog'), name).last(),
  enDialogo: (name: string) => boton(page.getByRole('alertdialog'), name),
  texto: (text: string | RegExp) => page.getByText(text, { exact: true }),
});
