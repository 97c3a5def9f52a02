/*
 * Makes the requests of one capture link, all under `/id/{token}`: reading the context, accepting
 * the consent, uploading photos and posting the reception. Failures of these requests pass through
 * to the caller. `interpretarError` then turns what was caught into one `ErrorCaptura` shape, so
 * that screens need not know how the transport reports errors.
 */
import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import { subir } from '@/shared/api/subir';

import type { ErrorCaptura } from '../rules/errores';
import type { Cara, ContextoCaptura, RespuestaFoto } from '../types';

/** `abrir` tells the office that the person has opened the link. */
export async function fetchContexto(token: string, { abrir }: { abrir: boolean }): Promise<ContextoCaptura> {
  const { data } = await api.get<ContextoCaptura>(path`/id/${token}`, {
    params: { abrir: abrir ? 1 : null },
  });
  if (!data?.consentimiento || !data.fotos) throw new Error('An answer without consent or photos');
  return data;
}

export async function aceptarConsentimiento(token: string, version: string) {
  await api.post(path`/id/${token}/consentimiento`, { version, acepta: true });
}

export async function subirFoto(token: string, lado: Cara, uri: string): Promise<RespuestaFoto> {
  const { data } = await subir<RespuestaFoto | null>(path`/id/${token}/fotos`, {
    lado,
    file: { uri, name: `${lado}_${Date.now()}.jpg`, type: 'image/jpeg' },
  });
  // An empty answer to an upload becomes `{}`, so callers can read its fields without a null
  // check.
  return data ?? {};
}

export async function enviarRecepcion(token: string, cuerpo: object) {
  await api.post(path`/id/${token}/recepcion`, { ...cuerpo, via: 'app' });
}

const texto = (valor: unknown) => (typeof valor === 'string' ? valor : null);

/**
 * The code comes from the first source that has one: a text `error` in the body, then the status
 * (404 gives `HTTP_404`), then `SIN_RED`.
 */
export function interpretarError(error: unknown): ErrorCaptura {
  if (!isApiError(error))
    return { status: null, codigo: 'DESCONOCIDO', campos: [], mensaje: null, sinRed: true };
  const { status, body } = error;
  return {
    status,
    codigo: texto(body.error) ?? (status ? `HTTP_${status}` : 'SIN_RED'),
    campos: Array.isArray(body.campos) ? body.campos.map(String) : [],
    mensaje: texto(body.message) ?? texto(body.motivo),
    sinRed: status === null,
  };
}
