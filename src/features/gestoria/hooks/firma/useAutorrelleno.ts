import { useMutation } from '@tanstack/react-query';

import { showToast } from '@/shared/ui/feedback/showToast';

import { enviarEnlaceTramite } from '../../services/tramites';
import type { Rol } from '../../types';

const avisarFallo = () => showToast('No se pudo enviar el enlace. Inténtalo de nuevo.', 'error');

/** Has the platform send a party the link for their own details, and tells how it went. */
export function useAutorrelleno(tramiteId: number) {
  const envio = useMutation({
    mutationFn: (rol: Rol) => enviarEnlaceTramite(tramiteId, 'autorrelleno', rol),
    onSuccess({ ok, warning }, rol) {
      if (warning) showToast(warning, 'info');
      else if (ok === false) avisarFallo();
      else showToast(`Enlace de autorrelleno enviado al ${rol}`, 'success');
    },
    onError: avisarFallo,
  });
  return { enCurso: envio.isPending ? envio.variables : null, enviar: (rol: Rol) => envio.mutate(rol) };
}
