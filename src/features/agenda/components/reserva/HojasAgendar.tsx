import { isoDe } from '@/shared/format/calendario';
import { horaMinuto } from '@/shared/format/horas';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { useHojasAgendar } from '../../hooks/reserva/useHojasAgendar';
import { invalidarAgenda } from '../../queries';
import { diaYHora } from '../../rules/horario';
import { NuevaSolicitudSheet } from '../solicitudes/NuevaSolicitudSheet';
import { AgendarClaseSheet } from './AgendarClaseSheet';

interface HojasAgendarProps {
  hojas: ReturnType<typeof useHojasAgendar>;
  /** The day of a booking that was opened without a slot; today when left out. */
  dia?: Date;
  /** When the class that was just booked begins, or the day of a new work event. Not once its sheet was closed by hand. */
  onAgendada?: (inicio: Date) => void;
  onVerMisSolicitudes: () => void;
}

/** The booking sheet and the request sheet, each with the way to the other. What they add shows in every agenda. */
export function HojasAgendar({ hojas, dia, onAgendada, onVerMisSolicitudes }: HojasAgendarProps) {
  const { clase, solicitar } = hojas.huecos ?? {};

  function agendada(inicio: Date, abierta: boolean) {
    invalidarAgenda();
    showToast(`Clase agendada: ${diaYHora(inicio)}`, 'success');
    if (abierta) onAgendada?.(inicio);
  }

  return (
    <>
      <AgendarClaseSheet
        visible={hojas.abierta === 'clase'}
        fechaInicial={clase?.fecha ?? dia}
        horaInicial={clase}
        onClose={hojas.cerrar}
        onCreated={agendada}
        onSolicitar={() => hojas.cambiarHoja('solicitar')}
      />
      <NuevaSolicitudSheet
        visible={hojas.abierta === 'solicitar'}
        fechaInicial={solicitar && isoDe(solicitar.fecha)}
        horaInicial={solicitar && horaMinuto(solicitar.hora, solicitar.minuto)}
        onClose={hojas.cerrar}
        onAnadida={onAgendada}
        onIrAClase={() => hojas.cambiarHoja('clase')}
        onVerMisSolicitudes={() => {
          hojas.cerrar();
          onVerMisSolicitudes();
        }}
      />
    </>
  );
}
