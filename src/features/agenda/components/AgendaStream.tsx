import type { AgendaCargada } from '../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../hooks/dia/useDiaAgenda';
import { useBotonAgendar } from '../hooks/reserva/useBotonAgendar';
import type { HojaAgendar, HuecoElegido } from '../hooks/reserva/useHojasAgendar';
import { useMoverClase } from '../hooks/semana/useMoverClase';
import type { AccionesAgenda, MarcasAgenda } from './dia/AccionesAgenda';
import { CabeceraAgenda } from './dia/CabeceraAgenda';
import { VistaDia } from './dia/VistaDia';
import { BotonAgendar } from './reserva/BotonAgendar';
import { HojasDeArrastre } from './semana/HojasDeArrastre';
import { VistaSemana } from './semana/VistaSemana';

interface AgendaStreamProps {
  dia: DiaAgenda;
  agenda: AgendaCargada;
  marcas: MarcasAgenda;
  acciones: AccionesAgenda;
  onAgendar: (hoja: HojaAgendar, hueco?: HuecoElegido) => void;
}

/** The agenda's own pane: a day's list or a week's grid, below the way to other days. */
export function AgendaStream({ dia, agenda, marcas, acciones, onAgendar }: AgendaStreamProps) {
  const boton = useBotonAgendar();
  const mover = useMoverClase();
  return (
    <>
      <CabeceraAgenda dia={dia} agenda={agenda} />
      {dia.conRejilla ? (
        <VistaSemana dia={dia} agenda={agenda} acciones={acciones} mover={mover} onAgendar={onAgendar} />
      ) : (
        <VistaDia
          dia={dia}
          agenda={agenda}
          marcas={marcas}
          acciones={acciones}
          alDesplazar={boton.alDesplazar}
        />
      )}
      {dia.semanal ? null : <BotonAgendar x={boton.x} onPress={() => onAgendar('clase')} />}
      <HojasDeArrastre mover={mover} />
    </>
  );
}
