import { seisDecimales } from '@/shared/format/numero';
import type { Position } from '@/shared/native-safe/location';

import type { Grabacion, Propietario, Punto, Tramo } from '../types';

export const MAX_PUNTOS_TRAMO = 500;
const MAX_INICIO_KEYS = 30;

const segundos = (ms: number) => Math.floor(ms / 1000);

export const puntoDe = ({ latitude, longitude, timestamp }: Position, ahora: number): Punto => [
  seisDecimales(latitude),
  seisDecimales(longitude),
  segundos(timestamp ?? ahora),
];

/** The next segment of a recording, and what is left of that; null when there is nothing to pack. */
export function empaquetar(grabacion: Grabacion, cerrar: boolean, ahora: number) {
  const { claseId, buffer, nextSeq: seq, ownerEmail, identidadId } = grabacion;
  if (buffer.length === 0 && !cerrar) return null;
  const tramo: Tramo = {
    localId: `${claseId}-${seq}-${ahora}`,
    claseId,
    seq,
    puntos: buffer.slice(0, MAX_PUNTOS_TRAMO),
    cerrar,
    ownerEmail,
    identidadId,
    retries: 0,
  };
  const resto = cerrar ? null : { ...grabacion, buffer: buffer.slice(MAX_PUNTOS_TRAMO), nextSeq: seq + 1 };
  return { tramo, resto };
}

/** Closes a route that this phone is not recording. Its number lies above any that a recording gave. */
export const tramoDeCierre = (claseId: number, propietario: Propietario, ahora: number): Tramo => ({
  localId: `${claseId}-cierre-${ahora}`,
  claseId,
  seq: segundos(ahora),
  puntos: [],
  cerrar: true,
  ...propietario,
  retries: 0,
});

/** Adds the key of a class's start. Those of the lowest ids, the oldest classes, make room for it. */
export function conInicioKey(keys: Record<string, string>, claseId: number, key: string) {
  const recientes = Object.entries(keys)
    .sort(([a], [b]) => Number(a) - Number(b))
    .slice(1 - MAX_INICIO_KEYS);
  return { ...Object.fromEntries(recientes), [claseId]: key };
}
