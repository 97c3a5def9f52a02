/*
 * Places the gesture hint above a swipeable page that loads and lists the selected day. The
 * swipe's direction, 1 or -1, goes straight to dia.avanzar as a number of days. The query covers
 * that one day, and the list is built inside the function given to Carga; marks, actions and
 * scroll handlers pass through untouched.
 */
import type { AlDesplazar } from '@/shared/ui/screen/useApartar';
import { Carga } from '@/shared/ui/states/Carga';

import type { AgendaCargada } from '../../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../../hooks/dia/useDiaAgenda';
import type { AccionesAgenda, MarcasAgenda } from './AccionesAgenda';
import { AvisoGestos } from './AvisoGestos';
import { ListaDia } from './ListaDia';
import { SwipeSemana } from './SwipeSemana';

interface VistaDiaProps {
  dia: DiaAgenda;
  agenda: AgendaCargada;
  marcas: MarcasAgenda;
  acciones: AccionesAgenda;
  alDesplazar?: AlDesplazar;
}

/** The selected day as a list, which a swipe turns to the next or the one before. */
export const VistaDia = ({ dia, agenda, ...lista }: VistaDiaProps) => (
  <>
    <AvisoGestos />
    <SwipeSemana onCambiar={dia.avanzar}>
      <Carga query={agenda.consultaDe([dia.diaSel])} error={{ title: 'No se pudo cargar este día' }}>
        {() => <ListaDia dia={dia.diaSel} hoy={dia.hoy} agenda={agenda} {...lista} />}
      </Carga>
    </SwipeSemana>
  </>
);
