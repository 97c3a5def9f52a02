import * as v from 'valibot';

import { api } from '@/shared/api';
import { isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import { readAnswer } from '@/shared/api/readAnswer';
import { subir } from '@/shared/api/subir';

import type { ErrorCaptura } from '../rules/errores';
import type { Cara, ContextoCaptura, RespuestaFoto } from '../types';

const Contexto = v.looseObject({
  nombre_pila: v.fallback(v.string(), ''),
  oficina: v.fallback(v.pipe(v.string(), v.nonEmpty()), 'la oficina'),
  finalidad: v.string(),
  tipo_persona: v.fallback(v.picklist(['fisica', 'juridica']), 'fisica'),
  propuesta: v.nullish(v.record(v.string(), v.unknown())),
  fotos: v.object({ anverso: v.boolean(), reverso: v.boolean() }),
  paso: v.nullish(v.string()),
  consentimiento: v.object({
    aceptado: v.boolean(),
    version: v.union([v.string(), v.number()]),
    corto: v.string(),
    completo: v.string(),
    aceptacion: v.string(),
  }),
});

/** `abrir` tells the office that the person has opened the link. */
export async function fetchContexto(token: string, { abrir }: { abrir: boolean }): Promise<ContextoCaptura> {
  return readAnswer(Contexto, await api.get(path`/id/${token}`, { params: { abrir: abrir ? 1 : null } }));
}

export async function aceptarConsentimiento(token: string, version: string | number) {
  await api.post(path`/id/${token}/consentimiento`, { version, acepta: true });
}

export async function subirFoto(token: string, lado: Cara, uri: string): Promise<RespuestaFoto> {
  const { data } = await subir<RespuestaFoto | null>(path`/id/${token}/fotos`, {
    lado,
    file: { uri, name: `${lado}_${Date.now()}.jpg`, type: 'image/jpeg' },
  });
  return data ?? {};
}

export async function enviarRecepcion(token: string, cuerpo: object) {
  await api.post(path`/id/${token}/recepcion`, { ...cuerpo, via: 'app' });
}

const texto = (valor: unknown) => (typeof valor === 'string' ? valor : null);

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
