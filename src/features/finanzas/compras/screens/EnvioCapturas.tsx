import { colaCapturas } from '../jobs/captura/cola';

/** Sends the captures that wait, on any finance screen. */
export function EnvioCapturas() {
  colaCapturas.useFlusher();
  return null;
}
