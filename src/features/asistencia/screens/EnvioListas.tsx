import { useAsistenciaSync } from '../hooks/useAsistenciaSync';

/** Draws nothing: it sends the rolls that wait, for a layout that loads it on use. */
export function EnvioListas() {
  useAsistenciaSync();
  return null;
}
