/*
 * Assigns a student to a class, with a second attempt when the first asks for confirmation.
 * `intentar` turns a failed request into a readable value instead of rejecting, so `asignar`
 * decides by looking at `fallo`. Both attempts share one mutation, whose state tells which student
 * is being assigned.
 */
import { useMutation } from '@tanstack/react-query';

import { errorField, isApiError } from '@/shared/api/ApiError';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { hayConexion } from '@/shared/offline/hayConexion';
import { avisarDialogo, confirmar } from '@/shared/ui/feedback/dialogos';
import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarAgenda, siFalla } from '../../queries';
import { errorClaseLegible, type ErrorLegible, SIN_RED } from '../../rules/errorClase';
import { reasignarHueco } from '../../services/reasignar';
import { CrearClaseProfesorError } from '../../services/reserva';

function legible(error: unknown) {
  if (error instanceof CrearClaseProfesorError) return errorClaseLegible(error.code, error.message);
  const sinRespuesta = isApiError(error) && error.noConnection;
  return errorClaseLegible(null, sinRespuesta ? error.message : errorField(error, 'mensaje', 'error'));
}

/** What stood in the way; null when the student has the class. */
async function intentar(datos: Parameters<typeof reasignarHueco>): Promise<ErrorLegible | null> {
  // Without a connection nothing is sent, and the result has the same form as a refusal from the
  // server.
  if (!(await hayConexion())) return { ...SIN_RED, reintentable: false };
  return reasignarHueco(...datos).then(
    () => null,
    (error: Error) => {
      siFalla(invalidarAgenda)(error);
      return legible(error);
    },
  );
}

interface Hoja {
  claseId: number | null;
  liberada?: boolean;
  onReasignada: () => void;
  onClose: () => void;
}

/** Gives the class of a sheet to a student. It is busy from the tap on, the network test included, until any alert. */
export function useReasignar({ claseId, liberada, onReasignada, onClose }: Hoja) {
  const intento = useMutation({ mutationFn: intentar });
  const sigueAbierta = useSigueAbierta(claseId);

  async function asignar(matriculaId: number) {
    if (claseId === null) return;
    let fallo = await intento.mutateAsync([claseId, matriculaId, false, liberada]);
    // The question is put just while the sheet is open; otherwise this refusal ends as a toast
    // below. A "no" returns silently, and a "yes" repeats the call with the third argument true.
    if (fallo?.campoConfirmacion === 'confirmarSinSaldo' && sigueAbierta()) {
      if (!(await confirmar({ title: fallo.titulo, text: fallo.mensaje, yes: 'Asignar igualmente' }))) return;
      fallo = await intento.mutateAsync([claseId, matriculaId, true, liberada]);
    }
    // `onReasignada` runs even if the sheet has gone, since the student has the class by then.
    if (!fallo) {
      onReasignada();
      if (sigueAbierta()) onClose();
    } else if (sigueAbierta()) await avisarDialogo(fallo.titulo, fallo.mensaje);
    else showToast(fallo.titulo, 'error', 'Alumno no asignado');
  }

  // `variables` is the argument list of the running attempt, so index 1 is its `matriculaId`; null
  // means idle.
  return { asignar, asignando: intento.isPending ? intento.variables[1] : null };
}
