/*
 * Lays out the agenda: a header, then the week grid or the day list, a floating button to book,
 * and the sheets that belong to moving a class. The loaded data and the actions come from the
 * parent; only the state of the button and of the move is created here.
 */
import { BotonFlotante } from '@/shared/ui/basics/BotonFlotante';
import { EsquinaFlotante } from '@/shared/ui/basics/EsquinaFlotante';
import { useApartar } from '@/shared/ui/screen/useApartar';

import type { AgendaCargada } from '../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../hooks/dia/useDiaAgenda';
import type { HojaAgendar, HuecoElegido } from '../hooks/reserva/useHojasAgendar';
import { useMoverClase } from '../hooks/semana/useMoverClase';
import type { AccionesAgenda, MarcasAgenda } from './dia/AccionesAgenda';
import { CabeceraAgenda } from './dia/CabeceraAgenda';
import { VistaDia } from './dia/VistaDia';
import { HojasDeArrastre } from './semana/HojasDeArrastre';
import { VistaSemana } from './semana/VistaSemana';

interface AgendaStreamProps {
  dia: DiaAgenda;
  agenda: AgendaCargada;
  marcas: MarcasAgenda;
  acciones: AccionesAgenda;
  /**
   * The floating button passes no `hueco`, since it is not tied to a slot.
   */
  onAgendar: (hoja: HojaAgendar, hueco?: HuecoElegido) => void;
}

/** The agenda's own pane: a day's list or a week's grid, below the way to other days. */
export function AgendaStream({ dia, agenda, marcas, acciones, onAgendar }: AgendaStreamProps) {
  // Links the list to the button: `VistaDia` reports its scrolling through `alDesplazar`, and `x`
  // shifts the corner that holds the button.
  const boton = useApartar();
  // Called once, so the grid and `HojasDeArrastre` work on the same move. Those sheets sit outside
  // the choice of view and stay mounted when it changes.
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
      {dia.semanal ? null : (
        <EsquinaFlotante x={boton.x}>
          <BotonFlotante label="Agendar clase o solicitar" onPress={() => onAgendar('clase')} />
        </EsquinaFlotante>
      )}
      <HojasDeArrastre mover={mover} />
    </>
  );
}
