import { colaAsistencia } from '../jobs/colaAsistencia';

/** Draws nothing: it sends the rolls that wait, for a layout that loads it on use. */
export function EnvioListas() {
  colaAsistencia.useFlusher();
  return null;
}
