/*
 * Mounts the agenda's three groups of sheets and connects their outcomes to the day on display.
 * Which sheet is open is decided in `hojas`, held by the parent; a new booking or a copied class
 * moves the agenda to its day.
 */
import { parsePgTimestamp } from '@/shared/format/timestamp';

import type { AgendaCargada } from '../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../hooks/dia/useDiaAgenda';
import type { useHojasAgenda } from '../hooks/useHojasAgenda';
import type { ClaseCopiada } from '../services/clases';
import { HojasDeClase } from './acciones/HojasDeClase';
import { HojasAgendar } from './reserva/HojasAgendar';
import { HojasDeEvento } from './solicitudes/HojasDeEvento';

interface HojasAgendaProps {
  hojas: ReturnType<typeof useHojasAgenda>;
  dia: DiaAgenda;
  agenda: AgendaCargada;
  /**
   * The parent keeps the highlighted class; this component only sends it the id of a fresh copy.
   */
  onResaltar: (claseId: number | null) => void;
  onVerMisSolicitudes: () => void;
}

/** Draws the sheets of `useHojasAgenda`. */
export function HojasAgenda({ hojas, dia, agenda, onResaltar, onVerMisSolicitudes }: HojasAgendaProps) {
  function mostrarCopia({ clase_id, fecha_hora_inicio }: ClaseCopiada) {
    const inicio = parsePgTimestamp(fecha_hora_inicio);
    // A start that cannot be parsed leaves the selected day as it is, but the copy is still
    // highlighted.
    if (inicio) dia.elegir(inicio);
    onResaltar(clase_id);
  }

  return (
    <>
      <HojasAgendar
        hojas={hojas.nuevas}
        dia={dia.diaSel}
        onAgendada={dia.elegir}
        onVerMisSolicitudes={onVerMisSolicitudes}
      />
      <HojasDeClase hojas={hojas.deClase} agenda={agenda} hoy={dia.hoy} onCopiada={mostrarCopia} />
      <HojasDeEvento
        evento={hojas.evento}
        onClose={() => hojas.abrirEvento(null)}
        onVerMisSolicitudes={onVerMisSolicitudes}
      />
    </>
  );
}
