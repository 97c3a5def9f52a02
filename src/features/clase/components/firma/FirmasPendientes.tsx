import { useClasesFirmaSync } from '../../jobs/firmas/colaClases';
import { useSesionesFirmaSync } from '../../jobs/firmas/colaSesiones';

/** For the instructor's layout: sends the signatures that wait on the phone. Draws nothing. */
export function FirmasPendientes() {
  useClasesFirmaSync();
  useSesionesFirmaSync();
  return null;
}
