import { useDecir } from '@/shared/ui/feedback/useDecir';

import { mensajeError } from '../rules/mensajeError';

/** Tells of a write that failed: by a dialog, or in passing when its screen has been left. */
export function useAvisarFallo(titulo: string, porDefecto: string) {
  const decir = useDecir();
  return (fallo: unknown) => decir('error', titulo, mensajeError(fallo, porDefecto));
}
