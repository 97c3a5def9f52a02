/*
 * Keeps the contract whose window is open, sends its cancellation and decides where the answer is
 * told. `mostrar` opens, swaps or closes the window; `confirmarCancelacion` sends the request for
 * the contract shown at that moment. The answer may come when the window shows another contract or
 * none, so each outcome first compares ids.
 */
import { useRef, useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useCancelarContrato } from '../queries';
import { mensajeErrorBolsa } from '../rules/errores';
import type { Cancelacion, ContratoBolsa } from '../services/contratos';

/** The contract whose cancellation is being asked for. Its window can be closed while the request runs. */
export function useCancelacion() {
  const cancelar = useCancelarContrato();
  const estaDelante = useEstaDelante();
  const [contrato, setContrato] = useState<ContratoBolsa | null>(null);
  const [error, setError] = useState<string | null>(null);
  // A ref, because the callbacks of a running request would see the `contrato` of the render that
  // sent it, not the one on show when the answer comes.
  const aLaVista = useRef<ContratoBolsa['id']>(null);

  function mostrar(otro: ContratoBolsa | null) {
    aLaVista.current = otro ? otro.id : null;
    setContrato(otro);
    setError(null);
  }

  function confirmarCancelacion(cancelacion: Cancelacion) {
    if (!contrato) return;
    const { id } = contrato;
    setError(null);
    cancelar
      .mutateAsync({ id, ...cancelacion })
      .then(() => {
        // Closes the window of this contract only; one opened meanwhile for another contract
        // stays.
        if (aLaVista.current === id) mostrar(null);
        if (cancelacion.con_causa) showToast('Contrato cancelado con causa', 'success');
        else showToast('Contrato cancelado. Cuenta como incumplido.', 'warning');
      })
      .catch((fallo: unknown) => {
        const texto = mensajeErrorBolsa(fallo, 'No se ha podido cancelar');
        // The error goes into the window only if that still shows the same contract and its screen
        // is in front. Otherwise nobody would read it there, so it becomes a toast.
        if (aLaVista.current === id && estaDelante()) setError(texto);
        else showToast(texto, 'error');
      });
  }

  // Another contract's window opens while the first answer is on its way.
  const busy = cancelar.isPending && cancelar.variables.id === contrato?.id;
  return { contrato, error, busy, mostrar, confirmarCancelacion };
}
