import type { Locator, Page } from '@playwright/test';

import type { Platform } from '../../fake-api/platform';
import { trazar } from '../support/firma';
import { boton } from '../support/locators';
import { expect } from '../support/test';

export { boton } from '../support/locators';

export const FICHAJES = '/mobile/formacion/fichajes';
export const SERGIO = 'Alonso Prieto, Sergio';
export const LAURA = 'Benítez Roca, Laura';

export const fila = (page: Page, nombre: string) => boton(page, new RegExp(`^${nombre}, `));
export const resultado = (donde: Page | Locator) => donde.getByRole('status');

/** Every event that reached the platform, whatever it answered. */
export const eventos = (platform: Platform) =>
  platform.sent('POST', FICHAJES).flatMap(({ body }) => body.eventos);

export async function empezar(page: Page, curso = 'CAP Continua', modalidad = 'Aula Formación') {
  await page.getByRole('radio', { name: curso }).click();
  await page.getByRole('radio', { name: modalidad }).click();
  await boton(page, 'Empezar a fichar').click();
}

/** Taps a name and signs, with the two taps of a hurried finger. */
export async function firmarComo(page: Page, nombre: string) {
  await fila(page, nombre).click();
  await trazar(page);
  await boton(page, 'Firmar y fichar').dblclick();
  await expect(page.getByText('Firma para fichar')).toBeHidden();
}
