import type { Page } from '@playwright/test';

import { boton, texto } from '../gestion/pasos';
import { type App, expect } from '../support/test';

export { actualizar, boton, texto } from '../gestion/pasos';

export const FINANZAS = { edition: 'tesk-finance', as: 'finanzas@kovri.test' } as const;

/** Opens an address of the finance edition as its demo bookkeeper, who works in the first company. */
export async function abrirFinanzas(app: App, path = '/panel', device?: Record<string, object>) {
  await app.prepare({ ...FINANZAS, device });
  await app.open(path);
}

export const pestana = (page: Page, title: string) => page.getByLabel(`Pestaña ${title}`, { exact: true });

/** Changes company from the header of the tab in front. */
export async function elegirSociedad(page: Page, nombre: string) {
  await boton(page, /^Sociedad: /).click();
  await boton(page, nombre).click();
  await texto(page, 'Cambiar de perfil').waitFor({ state: 'hidden' });
}

/** A failed query is tried twice more: this lets the pauses pass, until the text is in sight or the check holds. */
export const trasReintentos = (page: Page, ver: string | (() => Promise<unknown>)) =>
  expect(async () => {
    await page.clock.fastForward(3_000);
    await (typeof ver === 'string' ? texto(page, ver).first().waitFor({ timeout: 200 }) : ver());
  }).toPass({ intervals: [50] });

/** Chooses an account in a sheet that has just opened. On a busy machine it may slide on under the tap. */
export async function elegirCuenta(page: Page, name: string) {
  const cuenta = page.getByRole('radio', { name });
  await expect(async () => {
    await cuenta.click();
    await expect(cuenta).toBeChecked({ timeout: 1000 });
  }).toPass();
}
