import { useFichajeSync } from '../hooks/useFichajeSync';
import { colaProfesor } from '../jobs/colaProfesor';

/** Draws nothing: it sends the phone's clock events that wait, for a layout that loads it on use. */
export function EnvioFichajes() {
  useFichajeSync({ cola: colaProfesor });
  return null;
}
