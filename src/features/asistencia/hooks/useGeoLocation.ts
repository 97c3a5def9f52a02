/*
 * Asks the device for one position and turns the ways it can fail into a text for the screen. One
 * step takes the fix and returns either coordinates or an error; the hook marks the state as
 * loading, awaits that step and writes its outcome back. The caller gets the coordinates as a
 * return value, the error only through the state.
 */
import { useState } from 'react';

import { location } from '@/shared/native-safe/location';

import type { Posicion } from '../types';

const ESPERA_MS = 10_000;
const SIN_GPS = 'GPS no disponible en este dispositivo';
const SIN_PERMISO = 'Permiso de ubicacion denegado';

type Toma = { coords: Posicion; error: null } | { coords: null; error: string };

const sinPosicion = (error: string): Toma => ({ coords: null, error });

async function tomarPosicion(): Promise<Toma> {
  if (!location.available) return sinPosicion(SIN_GPS);
  if (!(await location.ask())) return sinPosicion(SIN_PERMISO);
  // The timer starts once permission is given, so the time a user takes to answer does not count.
  // Its null leads to the undefined case below. A fix that loses the race is ignored, not
  // cancelled.
  const fix = await Promise.race([
    location.current('high'),
    new Promise<null>((resolve) => setTimeout(() => resolve(null), ESPERA_MS)),
  ]);
  switch (fix?.status) {
    case 'done':
      return { coords: { lat: fix.position.latitude, lng: fix.position.longitude }, error: null };
    case 'unavailable':
      return sinPosicion(SIN_GPS);
    case 'denied':
      return sinPosicion(SIN_PERMISO);
    case 'failed':
      return sinPosicion('No se pudo obtener la ubicacion');
    case undefined:
      return sinPosicion('GPS timeout');
  }
}

/** One fresh position on request. `coords` stays the last one that came. */
export function useGeoLocation() {
  const [estado, setEstado] = useState({
    coords: null as Posicion | null,
    isLoading: false,
    error: null as string | null,
  });

  /** Null when it is refused, missing or takes over ten seconds. Never rejects. */
  async function requestLocation() {
    setEstado((antes) => ({ ...antes, isLoading: true, error: null }));
    // A throw from ask or current becomes an outcome too; otherwise isLoading would stay true.
    const { coords, error } = await tomarPosicion().catch(() => sinPosicion('Error GPS'));
    setEstado((antes) => ({ coords: coords ?? antes.coords, isLoading: false, error }));
    return coords;
  }

  return { ...estado, requestLocation };
}
