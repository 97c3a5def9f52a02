import { useClasesFirmaSync } from '../../services/firmas/colaClases';
import { useSesionesFirmaSync } from '../../services/firmas/colaSesiones';

/** For the instructor's layout: sends the signatures that wait on the phone. Draws nothing. */
export function FirmasPendientes() {
  useClasesFirmaSync();
  useSesionesFirmaSync();
  return null;
}
