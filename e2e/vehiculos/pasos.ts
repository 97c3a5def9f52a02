import path from 'node:path';

import { expect, type Page, type Route } from '@playwright/test';

import { vehiculos } from '../../fake-api/areas/vehiculos';
import type { Platform, SentRequest } from '../../fake-api/platform';
import { boton, campo } from '../support/locators';

export { boton, campo } from '../support/locators';

export const PROFESOR = { as: 'profesor@kovri.test' };
export const API = '/mobile/profesor/vehiculos';

const FOTO = path.join(__dirname, '../../fake-api/files/permiso.jpg');

export const toast = (page: Page) => page.getByRole('alert').first();

export const vehiculo = (platform: Platform, id: number) =>
  platform.of(vehiculos).vehiculos.find(({ id_vehiculo }) => id_vehiculo === id)!;

/** Taps a button that opens the camera or the gallery, and gives it a photo. */
export async function conFoto(page: Page, name: string) {
  const [selector] = await Promise.all([page.waitForEvent('filechooser'), boton(page, name).click()]);
  await selector.setFiles(FOTO);
}

export async function teclearKm(page: Page, km: string) {
  await boton(page, 'Teclear la cifra').click();
  await campo(page, 'Cifra del cuentakilómetros').fill(km);
}

/** A form's parts in their order: texts as they are, files by their names without the time in them. */
export const partes = (request: SentRequest | undefined) =>
  request?.form.map(({ name, filename, text }) => `${name}=${filename?.replace(/_\d{13}/, '') ?? text}`);

/**
 * Keeps the next request to a path waiting until the returned function is called, which settles once the page has the
 * answer: the platform's own, the body given here, or none.
 */
export async function retener(page: Page, ruta: string, respuesta?: object | 'sin respuesta') {
  let retenida: Route;
  await page.route(`**${ruta}`, (route) => void (retenida = route), { times: 1 });
  return async () => {
    await expect.poll(() => Boolean(retenida)).toBe(true);
    if (respuesta === 'sin respuesta') return retenida.abort();
    await (respuesta
      ? retenida.fulfill({ json: respuesta, headers: { 'access-control-allow-origin': '*' } })
      : retenida.continue());
    await (await retenida.request().response())?.finished();
  };
}
