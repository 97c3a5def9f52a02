import { finalizarCaptura } from '@/features/recorrido';
import { errorField } from '@/shared/api/ApiError';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import { estaHecho, useCancelarClase } from '../../queries';
import { mensajeCancelacion } from '../../rules/mensajeCancelacion';
import type { Clase } from '../../services/agenda';
import type { RespuestaCancelacion, SiguienteClase } from '../../services/clases';

interface Anulacion {
  motivo: string;
  avisarWhatsapp?: boolean;
  /** The student's next class of the day, when they are to be reminded of it. */
  recordar?: SiguienteClase | null;
}

/** Cancels the class of a sheet, stops recording its route, and says how it went. After a failure the sheet stays. */
export function useAnularClase(clase: Clase | null, onAnulada: () => void) {
  const cancelacion = useCancelarClase();
  const sigueAbierta = useSigueAbierta(clase && clase.id);

  function anular({ motivo, avisarWhatsapp, recordar }: Anulacion) {
    if (!clase) return;
    const terminar = (respuesta: Partial<RespuestaCancelacion>) => {
      void finalizarCaptura(clase.id, false);
      if (sigueAbierta()) onAnulada();
      const { texto, tipo } = mensajeCancelacion(respuesta, recordar?.hora);
      showToast(texto, tipo, 'Cancelada');
    };
    cancelacion
      .mutateAsync({ claseId: clase.id, motivo, avisarWhatsapp, recordatorioClaseId: recordar?.claseId })
      .then(terminar, async (error: Error) => {
        showToast(errorField(error, 'error') ?? 'No se pudo cancelar la clase', 'error', 'Error');
        if (await estaHecho(error, clase.id, ({ estado }) => estado === 'cancelada')) terminar({});
      });
  }

  return { anular, anulando: cancelacion.isPending && cancelacion.variables.claseId === clase?.id };
}
