/*
 * Sends the copy of a class to another day and time, and turns the outcome into toasts. The day
 * and start minute pass through `destinoDe` both when sending and when comparing with a copy in
 * doubt, so the two must keep the same shape. Success ends in `terminar`, which closes before it
 * hands over the copy.
 */
import { shallow } from 'zustand/shallow';

import { errorField, isApiError } from '@/shared/api/ApiError';
import { statusDe } from '@/shared/api/statusDe';
import { isoDe } from '@/shared/format/calendario';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useCopiaEnDuda, useCopiarClase } from '../../queries';
import type { ClaseCopiada } from '../../services/clases';

function avisarFallo(error: Error) {
  const status = statusDe(error);
  console.warn(`copiar clase: ${status ?? 'sin respuesta'} ${error.message}`);
  if (status === 409) return showToast('Prueba otra hora u otro día.', 'warning', 'Conflicto detectado');
  // The server's own text comes first, then the status, as in "HTTP 500", then the message of an
  // `ApiError`. For other errors this is false, and the toast falls back to its general text.
  const texto =
    errorField(error, 'error') ?? (status ? `HTTP ${status}` : isApiError(error) && error.message);
  showToast(texto || 'No se pudo copiar la clase', 'error', 'Error al copiar');
}

/**
 * `inicio` counts minutes from midnight: 615 gives hour 10 and minute 15.
 */
const destinoDe = (dia: Date, inicio: number) => ({
  fechaDestino: isoDe(dia),
  horaDestino: Math.floor(inicio / 60),
  minutoDestino: inicio % 60,
});

/** Sends a copy and says how it went. After a failure the modal stays as it is. */
export function useGuardarCopia(
  visible: boolean,
  onClose: () => void,
  onCopySuccess?: (copia: ClaseCopiada) => void,
) {
  const copia = useCopiarClase();
  const enDuda = useCopiaEnDuda();
  const sigueAbierta = useSigueAbierta(visible);

  function terminar(copiada: ClaseCopiada) {
    onClose();
    onCopySuccess?.(copiada);
  }

  function copiar(claseId: number, dia: Date, inicio: number) {
    copia.mutateAsync({ claseId, ...destinoDe(dia, inicio) }).then((copiada) => {
      if (sigueAbierta()) terminar(copiada);
      showToast('Clase copiada correctamente', 'success', 'Copiada');
    }, avisarFallo);
  }

  // `copiando` stays true after a success, so the form does not become free for a second,
  // identical copy while it closes.
  return {
    copiar,
    copiando: copia.isPending || copia.isSuccess,
    /** Whether that copy may have been made, although no answer has come. */
    quizaCopiada: (claseId: number, dia: Date, inicio: number) =>
      shallow(enDuda?.variables, { claseId, ...destinoDe(dia, inicio) }),
    sinRespuesta: enDuda?.status === 'pending',
    /** The copy stands. */
    terminar,
  };
}
