/** A captured invoice that waits on the device, and what uploads and decisions make of it. Times are in ms. */
import * as v from 'valibot';

import * as read from '@/shared/api/read';

import { Conflicto, type Fallo } from './resultadoSubida';

export const Captura = v.object({
  id: v.string(),
  /** The first page. This and `paginas_extra` are names inside the documents folder. */
  uri_local: v.string(),
  mime: v.string(),
  nombre: v.string(),
  /** The further pages that have not been attached yet. */
  paginas_extra: v.optional(v.array(v.string())),
  empresa: v.string(),
  identidadId: v.number(),
  creado_en: v.number(),
  intentos: read.numberOr(0),
  ultimo_error: read.textOrNull,
  respuesta_409: read.orNull(Conflicto),
  ultimo_intento_en: read.numberOrNull,
  forzar_sociedad: v.optional(v.boolean()),
  /** The platform has the first page, as this invoice: only further pages are left to send. */
  factura_id: v.optional(v.number()),
  /** A try's outcome is unknown: an invoice that is "already there" may be this very one, without its further pages. */
  sin_respuesta: v.optional(v.boolean()),
});
export type Captura = v.InferOutput<typeof Captura>;

const MAX_INTENTOS = 5;

/** By the number of failed attempts. */
const ESPERAS = [0, 5_000, 15_000, 45_000, 120_000];

const esperaReintentoMs = (intentos: number) => ESPERAS[intentos] ?? 0;

export function estadoCaptura({ respuesta_409, intentos, ultimo_intento_en }: Captura, ahora: number) {
  if (respuesta_409) return 'conflicto';
  if (intentos >= MAX_INTENTOS) return 'agotada';
  const espera = intentos > 0 && (ultimo_intento_en ?? 0) + esperaReintentoMs(intentos) > ahora;
  return espera ? 'esperando' : 'pendiente';
}

export function textoEstadoCaptura(captura: Captura, ahora: number) {
  const { respuesta_409: conflicto, intentos, ultimo_error } = captura;
  const porQue = (union: string) => (ultimo_error ? union + ultimo_error : '');
  switch (estadoCaptura(captura, ahora)) {
    case 'conflicto':
      return conflicto?.error === 'empresa_equivocada'
        ? `Parece de ${conflicto.empresa_sugerida?.nombre ?? 'otra sociedad'}`
        : 'Ya está registrada';
    case 'agotada':
      return `No se pudo subir tras ${MAX_INTENTOS} intentos${porQue(': ')}`;
    case 'esperando':
      return `Reintentando (${intentos}/${MAX_INTENTOS})${porQue(' · ')}`;
    case 'pendiente':
      return 'Pendiente de subir';
  }
}

/** A conflict is no failed attempt: it waits for the user. */
export function aplicarResultado(captura: Captura, fallo: Fallo, ahora: number): Captura {
  const probada = { ...captura, ultimo_intento_en: ahora };
  if (fallo.tipo === '409') return { ...probada, respuesta_409: fallo.conflicto, ultimo_error: null };
  const intentos = fallo.definitivo ? MAX_INTENTOS : captura.intentos + 1;
  return { ...probada, intentos, ultimo_error: fallo.mensaje };
}

export const SIN_PROBAR = { intentos: 0, ultimo_error: null, respuesta_409: null, ultimo_intento_en: null };

export interface Reenvio {
  /** Its own, unless told. */
  empresa?: string;
  forzar?: boolean;
}

/** Due at once, with a fresh count. */
export const reenviada = (captura: Captura, { empresa, forzar = false }: Reenvio): Captura => ({
  ...captura,
  ...SIN_PROBAR,
  empresa: empresa ?? captura.empresa,
  forzar_sociedad: forzar,
  // No try in one company can have made an invoice of another.
  ...(empresa && empresa !== captura.empresa && { sin_respuesta: false }),
});
