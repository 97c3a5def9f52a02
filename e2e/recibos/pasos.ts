import { expect, type Page } from '@playwright/test';
import { boton } from '../support/locators';

export { boton } from '../support/locators';

export const OFICINA = { as: 'oficina@kovri.test' };

/** Receipt 905, which waits for Andrés's signature. */
export const TOKEN = 'demo-firma-recibo-905';

/** Reads a dialog and answers it. */
export async function responder(page: Page, texto: string, name = 'Aceptar') {
  const dialogo = page.getByRole('alertdialog').filter({ hasText: texto });
  await boton(dialogo, name).click();
  await expect(dialogo).toBeHidden();
}
