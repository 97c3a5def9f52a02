import type { ApiOptions } from '@/shared/api';
import { ENV } from '@/shared/api/env';
import { toBase64 } from '@/shared/format/base64';
import { files } from '@/shared/native-safe/files';
import { descargarConSesion } from '@/shared/session/descargarConSesion';

import { ErrorDeDescarga } from '../rules/errores';
import { extensionDe } from '../rules/extensionDe';
import { exigirSociedad, financePost, rutaFinanzas } from '../cliente';
import { getSociedades } from './sociedades';

/** Below the cache folder. */
const DIRECTORIO_ARCHIVOS = 'finance-archivos/';

const PDF = 'application/pdf';

export interface FicheroDescargado {
  uri: string;
  /** What the platform says that it sent. */
  mime: string;
}

interface Opciones {
  /** Holds when the answer declares no type. A PDF unless told. */
  mimeEsperado?: string | null;
  query?: ApiOptions['params'];
  signal?: AbortSignal;
}

export const nombreSeguro = (nombre: string) =>
  nombre.replace(/[^A-Za-z0-9._-]+/g, '-').replace(/^-+|-+$/g, '') || 'fichero';

const ficheroDe = (nombre: string, mime: string) =>
  `${DIRECTORIO_ARCHIVOS}${nombreSeguro(nombre)}.${extensionDe(mime)}`;

const tipoDe = (headers: Record<string, string>) => headers['content-type']?.split(';')[0]?.trim();

export function urlFicheroFinance(
  base: string,
  path: string,
  empresa: string,
  extra: Opciones['query'] = {},
) {
  const [ruta = '', ...propia] = path.split('?');
  const query = new URLSearchParams(propia.join('?'));
  for (const [nombre, valor] of Object.entries({ empresa, ...extra }))
    if (valor !== undefined && valor !== null && valor !== '') query.set(nombre, String(valor));
  return `${base.replace(/\/+$/, '')}${rutaFinanzas(ruta)}?${query.toString()}`;
}

async function borrar(fichero: string) {
  const uri = await files.find('cache', fichero);
  if (uri) await files.remove(uri);
}

/** Gives the address of the file that holds the bytes: the old one, when it could not be renamed. */
async function renombrar(uri: string, fichero: string) {
  const nueva = await files.copy(uri, 'cache', fichero).catch(() => null);
  if (nueva) await files.remove(uri).catch(() => {});
  return nueva ?? uri;
}

/** Fetches a document of the company in use into the cache, over an earlier one of that name. `mensajeDeError` reads its failures. */
export async function descargarFicheroFinance(
  path: string,
  nombre: string,
  {
    mimeEsperado,
    query,
    signal,
    mensaje404 = 'Ya no está disponible',
  }: Opciones & { mensaje404?: string } = {},
): Promise<FicheroDescargado> {
  const url = urlFicheroFinance(ENV.API_BASE_URL, path, exigirSociedad(), query);
  const esperado = mimeEsperado || PDF;
  const fichero = ficheroDe(nombre, esperado);
  const descarga = await descargarConSesion(url, 'cache', fichero, { renovar: getSociedades, signal });
  if (descarga.status === 'refused') {
    await borrar(fichero).catch(() => {});
    throw new ErrorDeDescarga(descarga.httpStatus === 404 ? mensaje404 : `Error ${descarga.httpStatus}`);
  }
  if (descarga.status === 'no-answer') throw new ErrorDeDescarga('Sin conexión');
  if (descarga.status !== 'done') throw new Error(descarga.status);

  // Other apps tell a file's type by its extension.
  const mime = tipoDe(descarga.headers) || esperado;
  const debido = ficheroDe(nombre, mime);
  return { uri: debido === fichero ? descarga.uri : await renombrar(descarga.uri, debido), mime };
}

/** The same for a document that the platform makes of a body: the preview of an invoice. */
export async function descargarFicheroFinancePost(
  path: string,
  body: object | undefined,
  nombre: string,
  { mimeEsperado, query, signal }: Opciones = {},
): Promise<FicheroDescargado> {
  const { headers, data } = await financePost(path, body, { bytes: true, params: query, signal });
  if (!(data instanceof ArrayBuffer) || data.byteLength === 0)
    throw new ErrorDeDescarga('El servidor devolvió un fichero vacío');
  const mime = tipoDe(headers) || mimeEsperado || PDF;
  return {
    uri: await files.writeBase64('cache', ficheroDe(nombre, mime), toBase64(new Uint8Array(data))),
    mime,
  };
}
