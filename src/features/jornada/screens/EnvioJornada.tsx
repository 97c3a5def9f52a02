import { useJornadaSync } from '../hooks/useJornadaSync';

/** Draws nothing: it sends the working day's taps that wait, for a layout that loads it on use. */
export function EnvioJornada() {
  useJornadaSync();
  return null;
}
