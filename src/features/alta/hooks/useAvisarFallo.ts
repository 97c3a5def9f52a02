import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { avisarDialogo } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { mensajeError } from '../rules/mensajeError';

/** Tells of a write that failed: by a dialog, or in passing when its screen has been left. */
export function useAvisarFallo(titulo: string, porDefecto: string) {
  const estaDelante = useEstaDelante();
  return (fallo: unknown) => {
    const texto = mensajeError(fallo, porDefecto);
    if (estaDelante()) void avisarDialogo(titulo, texto);
    else showToast(texto, 'error', titulo);
  };
}
