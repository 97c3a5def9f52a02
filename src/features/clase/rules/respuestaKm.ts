/*
 * Turns the outcome of sending an arrival reading into the next thing the screen does, without
 * doing it. A photo's answer goes through trasFoto, a typed figure's through trasValor, and a
 * thrown error from either through trasFallo. All three return a PasoKm. When that is a question,
 * its permisos go along with the second sending, so that the platform lets pass what the
 * instructor has just confirmed.
 */
import * as v from 'valibot';

import { isApiError } from '@/shared/api/ApiError';
import * as read from '@/shared/api/read';
import { cifraEs } from '@/shared/format/numero';

import type { ResultadoKm } from '../services/lecturaKm';
import { dicho, estadoRespuesta } from './fallos';
import { cifraKm } from './km';

/** The checks of the platform that the instructor has overruled. */
export interface Permisos {
  excepcionMonotonia?: boolean;
  coherenciaAvisada?: boolean;
}

/** What an answer to a km write leads to. */
export type PasoKm =
  | { tipo: 'terminar'; mensaje: string }
  | { tipo: 'error'; texto: string }
  /** The reading of a photo goes onto the drums. */
  | { tipo: 'revisar'; lectura: ResultadoKm }
  /** After a yes the same figure is sent again, with `permisos`. */
  | { tipo: 'preguntar'; title: string; text: string; yes: string; permisos: Permisos };

export const YA_REGISTRADOS = 'Los kilómetros ya estaban registrados.';
export const SIN_GUARDAR = 'No se pudo guardar. La clase queda pendiente; retómala desde la agenda.';

const guardada = (ok: boolean, km: number | null): PasoKm =>
  ok
    ? { tipo: 'terminar', mensaje: `Lectura guardada: ${cifraKm(km)} km.` }
    : { tipo: 'error', texto: SIN_GUARDAR };

const enKm = (metros: number) => cifraEs(metros / 1000, 1);

/**
 * An error that is no API answer gives an empty object, so the fields taken from it in trasFallo
 * are undefined rather than a crash.
 */
const cuerpoDe = (error: unknown) => (isApiError(error) && estadoRespuesta(error) ? error.body : {});

export const trasFoto = (lectura: ResultadoKm): PasoKm =>
  lectura.requiere_confirmacion ? { tipo: 'revisar', lectura } : guardada(lectura.ok, lectura.valor);

export function trasValor(resultado: ResultadoKm, llegada: number, permisos: Permisos): PasoKm {
  // Only a GPS mismatch is asked about. With any other motivo, resultado.ok alone decides between
  // finished and failed.
  if (!resultado.requiere_confirmacion || resultado.motivo !== 'coherencia_gps')
    return guardada(resultado.ok, llegada);
  // Both distances are in metres; enKm shows 2500 as 2,5.
  const { dist_gps_m, delta_odometro_m } = resultado.coherencia;
  return {
    tipo: 'preguntar',
    title: 'Los km no cuadran con el recorrido',
    text: `El GPS registró ~${enKm(dist_gps_m)} km de clase y los kilómetros tecleados suponen ${enKm(delta_odometro_m)} km.\n\n¿Corregir la llegada o confirmarla igualmente?`,
    yes: 'Confirmar igualmente',
    permisos: { ...permisos, coherenciaAvisada: true },
  };
}

/** `llegada` is the figure that was sent; a photo has none. */
export function trasFallo(error: unknown, llegada?: number): PasoKm {
  const { replay, ultima_lectura } = cuerpoDe(error);
  const codigo = dicho(error, 'error');
  // A photo has no typed figure to compare or to send again, so its MONOTONIA falls through to the
  // plain error below.
  if (codigo === 'MONOTONIA' && llegada !== undefined)
    return {
      tipo: 'preguntar',
      title: 'Lectura menor que la última',
      text: `La última lectura conocida es ${cifraKm(v.parse(read.numberOrNull, ultima_lectura))} km y has escrito ${cifraKm(llegada)} km.\n\n¿Corregir el valor o confirmarlo como excepción justificada?`,
      yes: 'Confirmar excepción',
      permisos: { excepcionMonotonia: true },
    };
  // Tested before the general error: a figure that is already stored ends the step like a success.
  if (replay || codigo === 'YA_REGISTRADO') return { tipo: 'terminar', mensaje: YA_REGISTRADOS };
  return { tipo: 'error', texto: dicho(error, 'message', 'error') ?? SIN_GUARDAR };
}
