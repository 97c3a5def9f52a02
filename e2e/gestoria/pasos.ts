/*
 * Gives the gestoría tests their way into a new capture and the paths by which they fault and
 * count requests. abrirConPartes builds on abrirCaptura and elegir and stops at the buyer's photo,
 * where escanear can take over. subidas reads the platform's log, not the page. The fake scanner
 * must be prepared before the app opens.
 */
import type { Page } from '@playwright/test';

import { RETRATO } from '../../fake-api/areas/imagen';
import type { Platform } from '../../fake-api/platform';
import { boton, OFICINA } from '../gestion/pasos';
import { campo } from '../support/locators';
import { type App, expect } from '../support/test';

export { campo } from '../support/locators';

export const TRAMITES = '/mobile/gestoria/tramites';
export const DOCUMENTOS = `${TRAMITES}/:id/documentos`;

/** It finds three pages, or as many as a step allows. */
export const ESCANER = { 'document-scanner': { status: 'done', pages: [RETRATO, RETRATO, RETRATO] } };

export async function abrirCaptura(app: App) {
  await app.prepare({ ...OFICINA, device: ESCANER });
  await app.open('/gestoria/tramite-nuevo');
  await boton(app.page, 'Transferencia').click();
}

export async function elegir(page: Page, rol: string, nombre: string) {
  // The name goes into the pattern as it is, so it must be plain text in the same case as the
  // button's label.
  await campo(page, `Buscar ${rol}`).fill(nombre);
  await boton(page, new RegExp(`^Elegir a ${nombre}.* como ${rol}$`)).click();
}

export async function escanear(page: Page, titulo: string) {
  // The heading is awaited before and after, so the next call cannot start on a step that is still
  // closing.
  await expect(page.getByRole('heading', { name: titulo })).toBeVisible();
  await boton(page, 'Escanear').click();
  await boton(page, 'Aceptar').click();
  await expect(page.getByRole('heading', { name: titulo })).toBeHidden();
}

/** A new capture with Teresa as buyer and Manuel as seller, at her photo. */
export async function abrirConPartes(app: App) {
  await abrirCaptura(app);
  await elegir(app.page, 'comprador', 'TERESA');
  await elegir(app.page, 'vendedor', 'MANUEL');
  await expect(app.page.getByRole('heading', { name: 'Foto DNI comprador' })).toBeVisible();
}

/** The type of every page that the platform took. */
export const subidas = (platform: Platform) =>
  platform
    .sent('POST', DOCUMENTOS)
    .filter(({ status }) => status === 200)
    .map(({ form }) => form.find(({ name }) => name === 'tipo')?.text);
