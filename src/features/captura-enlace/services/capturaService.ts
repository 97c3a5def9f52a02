/*
 * Talks to the server about one capture, with the token in the path of each request. The schemas
 * Contexto and Foto describe the answers that are read, while consent and the final delivery
 * return nothing to the caller. interpretarError brings whatever a call threw into a single shape.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { fotoJpeg } from '@/shared/api/fotoJpeg';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';
import { subir } from '@/shared/api/subir';

import type { ErrorCaptura } from '../rules/errores';
import type { Cara, ContextoCaptura, RespuestaFoto } from '../types';

const Propuesta = read.orNull(v.record(v.string(), v.unknown()));

/**
 * Until consent is given, the check needs a version, at least one of the two texts and the
 * acceptance wording. A version of 0 counts, as it is compared with undefined, but an empty text
 * does not. Once aceptado is true, none of them is required.
 */
const Contexto = v.object({
  nombre_pila: read.textOr(''),
  oficina: read.or(v.pipe(v.string(), v.nonEmpty()), 'la oficina'),
  finalidad: read.textOr(''),
  tipo_persona: read.or(v.picklist(['fisica', 'juridica']), 'fisica'),
  propuesta: Propuesta,
  fotos: read.objectOrEmpty({ anverso: read.flag, reverso: read.flag }),
  paso: read.textOrNull,
  consentimiento: v.pipe(
    v.object({
      aceptado: read.flag,
      version: read.or(v.union([v.string(), v.number()]), undefined),
      corto: read.textOr(''),
      completo: read.textOr(''),
      aceptacion: read.textOr(''),
    }),
    // Nobody can agree to a text that is not there.
    v.check(
      ({ aceptado, version, corto, completo, aceptacion }) =>
        aceptado || (version !== undefined && Boolean((corto || completo) && aceptacion)),
    ),
  ),
});

const Foto = read.objectOrEmpty({
  propuesta: Propuesta,
  calidad: read.orNull(v.object({ ok: read.flagOr(true), aviso: read.textOrNull })),
});

/** `abrir` tells the office that the person has opened the link. */
export async function fetchContexto(token: string, { abrir }: { abrir: boolean }): Promise<ContextoCaptura> {
  return api.get(Contexto, path`/id/${token}`, { params: { abrir: abrir ? 1 : null } });
}

export async function aceptarConsentimiento(token: string, version: string | number) {
  await api.post(path`/id/${token}/consentimiento`, { version, acepta: true });
}

export async function subirFoto(token: string, lado: Cara, uri: string): Promise<RespuestaFoto> {
  return subir(Foto, path`/id/${token}/fotos`, {
    lado,
    file: fotoJpeg(uri, lado),
  });
}

export async function enviarRecepcion(token: string, cuerpo: object) {
  // The via field comes after the spread, so it wins over one of the same name in cuerpo.
  await api.post(path`/id/${token}/recepcion`, { ...cuerpo, via: 'app' });
}

/**
 * Turns anything but a string into null, so that the ?? chains below move on to their next choice.
 */
const texto = (valor: unknown) => (typeof valor === 'string' ? valor : null);

/**
 * An error of any other kind has no status to report and counts as no network. For an API error,
 * the code is the body's own text if there is one; failing that, status 500 gives 'HTTP_500' and a
 * null status gives 'SIN_RED'. The field names are turned into strings, and an answer without a
 * list of them gives an empty one.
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
