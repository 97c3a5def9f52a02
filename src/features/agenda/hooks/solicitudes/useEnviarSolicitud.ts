import { errorField } from '@/shared/api/ApiError';
import { dateDe } from '@/shared/format/calendario';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import { mensajeCreada } from '../../rules/solicitud';
import type { NuevaSolicitud } from '../../services/solicitudes';
import { useCrearSolicitud, useSolicitudEnDuda } from './useSolicitudes';

function mensajeRechazo(error: unknown) {
  const detalle = errorField(error, 'detalle');
  if (detalle) return `${errorField(error, 'mensaje') ?? 'No se pudo crear'} — ${detalle}`;
  return errorField(error, 'mensaje', 'error') ?? 'No se pudo enviar la solicitud';
}

/**
 * Sends a request and says how it went. After a failure the sheet stays as it is. `onAnadida`: it stands in the
 * agenda on that day, and the sheet was not closed meanwhile.
 */
export function useEnviarSolicitud(visible: boolean, onClose: () => void, onAnadida?: (dia: Date) => void) {
  const crear = useCrearSolicitud();
  const enDuda = useSolicitudEnDuda();
  const sigueAbierta = useSigueAbierta(visible);
  return {
    enviando: crear.isPending || crear.isSuccess,
    quizaEnviada: enDuda?.variables,
    sinRespuesta: enDuda?.status === 'pending',
    enviada: crear.variables,
    enviar: (solicitud: NuevaSolicitud, nombre: string) =>
      void crear.mutateAsync(solicitud).then(
        (creada) => {
          showToast(mensajeCreada(creada, nombre));
          if (!sigueAbierta()) return;
          onClose();
          const dia = solicitud.tipo === 'incidencia' ? dateDe(solicitud.fecha) : null;
          if (creada.tipo === 'evento' && dia) onAnadida?.(dia);
        },
        (error) => showToast(mensajeRechazo(error)),
      ),
  };
}
