import { showToast } from '@/shared/ui/feedback/showToast';

import { invalidarAgenda } from '../../queries';
import { mensajeCambiado } from '../../rules/solicitud';
import { eventoEditable, horaTrasArrastre } from '../../rules/tramos';
import type { EventoAgenda } from '../../services/agenda';
import { mensajeErrorAgenda } from '../../services/eventos';
import { useConceptosAgenda } from '../solicitudes/useConceptosAgenda';
import { useEditarEvento } from '../solicitudes/useSolicitudes';

/** A work event that needs no approval can be dragged to another time of its own day. */
export function useMoverEvento() {
  const conceptos = useConceptosAgenda();
  const { mutateAsync: editar } = useEditarEvento();

  function moverEventoPorArrastre(evento: EventoAgenda, dias: number, minutos: number) {
    if (dias !== 0)
      return showToast(
        'Los eventos se mueven dentro del mismo día. Para otro día, bórralo y créalo allí.',
        'warning',
        'Mismo día',
      );
    const horaInicio = horaTrasArrastre(evento.inicio, minutos);
    if (!horaInicio)
      return showToast('Fuera del horario de la agenda (06:00–22:00).', 'warning', 'No movido');
    editar({ id: evento.claseId, cambio: { horaInicio } }).then(
      (nuevo) => showToast(mensajeCambiado(evento.etiqueta, nuevo), 'success', 'Movido'),
      (error: unknown) => {
        showToast(mensajeErrorAgenda(error, 'No se pudo mover el evento.'), 'error', 'No movido');
        invalidarAgenda();
      },
    );
  }

  return {
    moverEventoPorArrastre,
    eventoArrastrable: (evento: EventoAgenda) => eventoEditable(evento, conceptos),
  };
}
