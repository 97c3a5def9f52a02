/*
 * Runs the instructor's answers to candidates and keeps the match of the last confirmation for the
 * screen to show. Confirming asks first and then sends; passing sends at once. Both share one
 * `ejecutar`, so neither starts while the other runs, and `ocupado` tells which candidate and
 * which action is busy. Undoing goes its own way, with the pending flag of its mutation.
 */
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { preguntar } from '@/shared/ui/feedback/preguntar';
import { showToast } from '@/shared/ui/feedback/showToast';

import { useConfirmarCandidato, useDeshacerContrato, usePasarCandidato } from '../queries';
import { nombreCandidato } from '../rules/candidatos';
import type { IdBolsa } from '../services/campos';
import type { CandidatoBolsa, MatchBolsa } from '../services/candidatos';
import { avisarFallo } from './avisarFallo';
import { useUnaALaVez } from './useUnaALaVez';

const CONFIRMAR_AVISO =
  'Al confirmar, el alumno recibe tu nombre y teléfono y se cierran sus otras elecciones. Tienes hasta que firme para deshacerlo.';

export type AccionCandidato = 'confirmar' | 'pasar';

/** Confirming and passing, one candidate at a time, and the match that a confirmation leaves. */
export function useResponderCandidato() {
  const confirmar = useConfirmarCandidato();
  const pasar = usePasarCandidato();
  const deshacer = useDeshacerContrato();
  const estaDelante = useEstaDelante();
  const [ocupado, ejecutar] = useUnaALaVez<{ id: IdBolsa; accion: AccionCandidato }>();
  // The first name is kept beside the match, since it is taken from the candidate and not from the
  // answer.
  const [confirmado, setConfirmado] = useState<{ match: MatchBolsa; nombrePila: string | null } | null>(null);

  async function pedirConfirmacion(candidato: CandidatoBolsa) {
    // Spares the question while another action runs. After the dialog this value may be old, so
    // `ejecutar` checks again with its ref and drops the confirmation if something else has
    // started.
    if (ocupado) return;
    const respuesta = await preguntar({
      title: `Confirmar a ${nombreCandidato(candidato)}`,
      text: CONFIRMAR_AVISO,
      buttons: [
        { key: 'cancelar', text: 'Cancelar', style: 'cancel' },
        { key: 'confirmar', text: 'Confirmar' },
      ],
    });
    // The screen may have been left while the question was open; then even a yes sends nothing.
    if (respuesta !== 'confirmar' || !estaDelante()) return;
    const id = candidato.candidatura_id;
    ejecutar({ id, accion: 'confirmar' }, () =>
      confirmar
        .mutateAsync(id)
        .then((match) => setConfirmado({ match, nombrePila: candidato.alumno.nombre_pila }))
        .catch(avisarFallo('No se ha podido confirmar')),
    );
  }

  // Asks nothing itself: whoever calls it has to put any question beforehand.
  function ejecutarPasar(candidato: CandidatoBolsa) {
    const id = candidato.candidatura_id;
    ejecutar({ id, accion: 'pasar' }, () =>
      pasar
        .mutateAsync(id)
        .then(() => showToast(`Has pasado de ${nombreCandidato(candidato)}`, 'info'))
        .catch(avisarFallo('No se ha podido pasar')),
    );
  }

  // Not run through `ejecutar`, so a confirmation can finish while this request is on its way.
  // That is why the answer clears the match by contract id.
  function ejecutarDeshacer(contratoId: IdBolsa) {
    deshacer
      .mutateAsync(contratoId)
      .then(() => {
        // Another candidate's match may stand there by now.
        setConfirmado((actual) => (actual?.match.contrato_id === contratoId ? null : actual));
        showToast('Confirmación deshecha. El alumno vuelve a la lista.', 'success');
      })
      .catch(avisarFallo('No se ha podido deshacer'));
  }

  return {
    ocupado,
    confirmado,
    deshaciendo: deshacer.isPending,
    pedirConfirmacion,
    ejecutarPasar,
    ejecutarDeshacer,
    cerrarMatch: () => setConfirmado(null),
  };
}
