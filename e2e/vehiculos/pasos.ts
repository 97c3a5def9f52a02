import path from 'node:path';

import type { Page } from '@playwright/test';

import { vehiculos } from '../../fake-api/areas/vehiculos';
import type { Platform, SentRequest } from '../../fake-api/platform';

export const PROFESOR = { as: 'profesor@kovri.test' };
export const API = '/mobile/profesor/vehiculos';

const FOTO = path.join(__dirname, '../../fake-api/files/permiso.jpg');

export const boton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const campo = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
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

/** Keeps the answer to the next POST back until the returned function is called; that settles once the page has it. */
export async function retener(page: Page, ruta: string, json?: object) {
  let soltar = () => {};
  let entregada: Promise<unknown> | undefined;
  const suelta = new Promise<void>((resolve) => (soltar = resolve));
  await page.route(
    `**${ruta}`,
    async (route) => {
      entregada = page.waitForEvent('requestfinished', (request) => request === route.request());
      await suelta;
      await (json
        ? route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } })
        : route.continue());
    },
    { times: 1 },
  );
  return async () => {
    soltar();
    await entregada;
  };
}
