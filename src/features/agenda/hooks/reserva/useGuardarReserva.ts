import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import type { Feedback } from '@/shared/ui/feedback/FeedbackModal';
import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarAgenda, siFalla } from '../../queries';
import {
  type Confirmaciones,
  crearClaseProfesor,
  type CrearClaseProfesorError,
  type NuevaClase,
} from '../../services/reserva';
import { useEnDuda } from '../useEnDuda';

const RESERVAR = ['profesor', 'reserva', 'crear'];
const NO_AGENDADA = 'No se pudo agendar';

/** The refusals that the instructor may overrule. */
const PREGUNTAS = [
  {
    code: 'EN_PASADO',
    title: 'Fecha pasada',
    message: 'La fecha y hora indicadas ya han pasado. ¿Quieres agendar la clase igualmente?',
    seguir: 'Agendar igualmente',
    confirmacion: { confirmarEnPasado: true },
  },
  {
    code: 'SIN_SALDO',
    title: 'Alumno sin saldo',
    message:
      'El alumno no tiene saldo suficiente. Puedes agendar la clase marcándola como pendiente de saldo.',
    seguir: 'Agendar (pendiente de saldo)',
    confirmacion: { confirmarSinSaldo: true },
  },
] as const;

function dialogoDe(
  { code, message }: CrearClaseProfesorError,
  insistir: (confirmacion: Confirmaciones) => void,
  cancelar: () => void,
): Feedback {
  const pregunta = PREGUNTAS.find((una) => una.code === code);
  if (pregunta)
    return {
      variant: 'warning',
      title: pregunta.title,
      message: pregunta.message,
      actions: [
        { label: 'Cancelar', style: 'secondary', onPress: cancelar },
        { label: pregunta.seguir, onPress: () => insistir(pregunta.confirmacion) },
      ],
    };
  if (code === 'MATRICULA_REQUERIDA')
    return {
      variant: 'warning',
      title: 'Elige la categoría',
      message: 'El alumno tiene varias matrículas activas. Selecciona la categoría antes de agendar.',
    };
  return { variant: 'error', title: NO_AGENDADA, message };
}

interface Hoja {
  visible: boolean;
  onCreated: (inicio: Date, abierta: boolean) => void;
  onClose: () => void;
}

/** Sends a booking, and turns a refusal into a dialog. Each confirmation adds its flag to the body that was refused. */
export function useGuardarReserva({ visible, onCreated, onClose }: Hoja) {
  const crear = useMutation({
    mutationKey: RESERVAR,
    mutationFn: crearClaseProfesor,
    onError: siFalla(invalidarAgenda),
  });
  const enDuda = useEnDuda<NuevaClase>(RESERVAR);
  const [rechazo, setRechazo] = useState<{ clase: NuevaClase; error: CrearClaseProfesorError } | null>(null);
  const sigueAbierta = useSigueAbierta(visible);
  const cerrarFeedback = () => setRechazo(null);

  function guardar(clase: NuevaClase) {
    cerrarFeedback();
    crear.mutateAsync(clase).then(
      () => {
        const abierta = sigueAbierta();
        onCreated(new Date(clase.inicio), abierta);
        if (abierta) onClose();
      },
      (error: CrearClaseProfesorError) => {
        if (sigueAbierta()) setRechazo({ clase, error });
        else showToast(error.message, 'error', NO_AGENDADA);
      },
    );
  }

  const feedback =
    rechazo &&
    dialogoDe(
      rechazo.error,
      (confirmacion) => guardar({ ...rechazo.clase, ...confirmacion }),
      cerrarFeedback,
    );
  return {
    guardar,
    guardando: crear.isPending || crear.isSuccess,
    quizaGuardada: enDuda?.variables,
    sinRespuesta: enDuda?.status === 'pending',
    enviada: crear.variables,
    feedback,
    cerrarFeedback,
  };
}
