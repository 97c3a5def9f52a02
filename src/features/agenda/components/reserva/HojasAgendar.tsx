import { isoDe } from '@/shared/format/calendario';
import { horaMinuto } from '@/shared/format/horas';

import type { useHojasAgendar } from '../../hooks/reserva/useHojasAgendar';
import { invalidarAgenda } from '../../queries';
import { NuevaSolicitudSheet } from '../solicitudes/NuevaSolicitudSheet';
import { AgendarClaseSheet } from './AgendarClaseSheet';

interface HojasAgendarProps {
  hojas: ReturnType<typeof useHojasAgendar>;
  /** The day of a booking that was opened without a slot; today when left out. */
  dia?: Date;
  onVerMisSolicitudes: () => void;
}

/** The booking sheet and the request sheet, each with the way to the other. What they add shows in every agenda. */
export function HojasAgendar({ hojas, dia, onVerMisSolicitudes }: HojasAgendarProps) {
  const { clase, solicitar } = hojas.huecos ?? {};
  return (
    <>
      <AgendarClaseSheet
        visible={hojas.abierta === 'clase'}
        fechaInicial={clase?.fecha ?? dia}
        horaInicial={clase}
        onClose={hojas.cerrar}
        onCreated={invalidarAgenda}
        onSolicitar={() => hojas.cambiarHoja('solicitar')}
      />
      <NuevaSolicitudSheet
        visible={hojas.abierta === 'solicitar'}
        fechaInicial={solicitar && isoDe(solicitar.fecha)}
        horaInicial={solicitar && horaMinuto(solicitar.hora, solicitar.minuto)}
        onClose={hojas.cerrar}
        onIrAClase={() => hojas.cambiarHoja('clase')}
        onVerMisSolicitudes={() => {
          hojas.cerrar();
          onVerMisSolicitudes();
        }}
      />
    </>
  );
}
