import type { Page } from '@playwright/test';

import { finanzas } from '../../../fake-api/areas/finanzas';
import { gasto } from '../../../fake-api/areas/finanzas/demo/contable';
import type { Lectura } from '../../../fake-api/areas/finanzas/modelo';
import { RETRATO } from '../../../fake-api/areas/imagen';
import type { Platform } from '../../../fake-api/platform';
import type { App } from '../../support/test';
import { boton } from '../pasos';

export const SUBIDA = '/mobile/finanzas/recibidas';
export const ADJUNTO = '/mobile/finanzas/recibidas/:id/adjuntos';

export const FARO = 'Autoescuela Faro, S.L.';
export const VEGA = 'Andrés Vega Ríos';

/** A new invoice of the school's garage, unless told. */
export const lectura = (mas: Partial<Lectura> = {}): Lectura => ({
  numero: 'T-2000',
  fecha: '2026-03-10',
  proveedor: 'Talleres Arga, S.L.',
  nif: 'B31558109',
  lineas: [gasto('Pastillas de freno', 120_00, '6220000')],
  ...mas,
});

const FOTO = Buffer.from(RETRATO, 'base64');

/** Scans one page for each mark, which its bytes carry after the picture. */
export async function escanear(app: App, ...marcas: string[]) {
  const pages = marcas.map((marca) => Buffer.concat([FOTO, Buffer.from(marca)]).toString('base64'));
  const escaner = { status: 'done', pages };
  // The stand-in is loaded with the first scan, and until then hears of no change.
  await app.page.evaluate(
    (state) => void ((window as any).__KOVRI_DEVICE__['document-scanner'] = state),
    escaner,
  );
  await app.device('document-scanner', escaner);
  await boton(app.page, 'Escanear').click();
}

/** The invoices of that number in a company's books, each as the marks of its pages, further ones after their names. */
export const paginasDe = (platform: Platform, empresa: string, numero: string | null) =>
  platform
    .of(finanzas)
    .sociedad(empresa)
    .recibidas.filter((una) => una.numero === numero)
    .map(({ adjuntos }) =>
      adjuntos.map(
        ({ nombre, bytes }, i) => (i ? `${nombre} ` : '') + bytes.subarray(FOTO.length).toString(),
      ),
    );

/** How many pages the device keeps for its queue. */
export const paginasGuardadas = (page: Page) =>
  page.evaluate(async () => {
    const guardados = await (await caches.open('kovri-files')).keys();
    return guardados.filter(({ url }) => url.includes('capturas')).length;
  });
