/** What changes the state of a class. Each action tells its own outcome, also when the panel has gone meanwhile. */
import {
  estaHecho,
  isNoShow,
  type RespuestaNoShow,
  useConfirmarClase,
  useMarcarNoShow,
  useRevertirNoShow,
} from '@/features/agenda';
import { finalizarCaptura } from '@/features/recorrido';
import { showToast } from '@/shared/ui/feedback/showToast';

import { avisarFallo } from './avisarFallo';

/**
 * Delay between the balance toast and the debt toast, so that the two are not raised at the same
 * moment.
 */
const AVISO_DEUDA_MS = 700;

const FALLOS_NO_SHOW = {
  409: 'No se puede: la clase ya está firmada, cancelada, ya marcada o es futura',
  422: 'No se pudo resolver la matrícula del alumno',
};
const FALLOS_DESHACER = {
  403: 'Fuera de plazo para deshacer (requiere permiso)',
  409: 'La clase no estaba marcada como no presentado',
};

/**
 * The answer is partial because terminar may have none to pass on; the balance then reads as a
 * dash.
 */
const avisarSaldo = ({ saldo_restante }: Partial<RespuestaNoShow>, titulo: string) =>
  showToast(`Saldo restante: ${saldo_restante ?? '—'}`, 'success', titulo);

export function useEstadoClase(claseId: number) {
  const confirmar = useConfirmarClase();
  const revertir = useRevertirNoShow();

  // The toasts hang on the promise of mutateAsync, not on callbacks of a mounted component, and
  // the failure handler turns a rejection into false, so callers have no failed request to catch.
  const handleConfirmar = () =>
    confirmar
      .mutateAsync(claseId)
      .then(
        () => showToast('La clase ha sido confirmada', 'success', 'Confirmada'),
        avisarFallo('No se pudo confirmar la clase'),
      );

  const handleRevertirNoShow = () =>
    revertir
      .mutateAsync(claseId)
      .then(
        (respuesta) => avisarSaldo(respuesta, 'No presentado deshecho'),
        avisarFallo('No se pudo deshacer', FALLOS_DESHACER),
      );

  return {
    handleConfirmar,
    confirmando: confirmar.isPending,
    handleRevertirNoShow,
    deshaciendo: revertir.isPending,
  };
}

/** Its handler gives whether the class was marked. */
export function useMarcarNoPresentado(claseId: number) {
  const marcar = useMarcarNoShow();

  // Common end of a marking, whether answered or found to be done afterwards. It gives true, which
  // becomes the handler's result.
  function terminar({ en_deuda, ...respuesta }: Partial<RespuestaNoShow>) {
    // Not awaited: the balance is told without waiting for the capture to end.
    void finalizarCaptura(claseId, false);
    avisarSaldo(respuesta, 'Marcado como no presentado');
    if (en_deuda)
      setTimeout(() => showToast('El alumno se queda en deuda', 'warning', 'Atención'), AVISO_DEUDA_MS);
    return true;
  }

  const handleMarcarNoShow = (motivo: string) =>
    marcar.mutateAsync({ claseId, motivo }).then(terminar, async (error: Error) => {
      avisarFallo('No se pudo marcar como no presentado', FALLOS_NO_SHOW)(error);
      // A failed request may still have marked the class. If estaHecho finds it so, terminar runs
      // with an empty answer: the balance is a dash and no debt is warned of.
      return (await estaHecho(error, claseId, isNoShow)) && terminar({});
    });

  return { handleMarcarNoShow, marcando: marcar.isPending };
}
