import type { Page } from '@playwright/test';

import { CODIGO_KIOSKO } from '../../fake-api/areas/fichaje/demo';
import type { Platform } from '../../fake-api/platform';
import { boton } from '../fichaje/pasos';

export const FIRMAR = 'No aparezco / Firmar';

export async function pegarCodigo(page: Page, codigo = CODIGO_KIOSKO) {
  await page.getByLabel('Token del dispositivo').fill(codigo);
  await boton(page, 'Conectar').dblclick();
}

/** The events of the requests that the platform took. */
export const recibidos = (platform: Platform) =>
  platform
    .sent('POST', '/kiosko/fichajes')
    .filter(({ status }) => status === 200)
    .flatMap(({ body }) => body.eventos);
