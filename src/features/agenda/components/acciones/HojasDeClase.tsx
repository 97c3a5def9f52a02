/*
 * Mounts the agenda's class sheets side by side and feeds them from one shared state, `hojas`. A
 * sheet finds its class by asking `claseDe` for its own key, and closing goes back through
 * `hojas.cerrar`. The copy also needs what the agenda has loaded, to tell which hours are taken.
 */
import type { EstadoHojasDeClase } from '../../hooks/acciones/useHojasDeClase';
import type { AgendaCargada } from '../../hooks/dia/useAgendaCargada';
import { invalidarAgenda } from '../../queries';
import { franjaClase } from '../../rules/clase';
import type { ClaseCopiada } from '../../services/clases';
import { CopiarClaseModal } from '../copia/CopiarClaseModal';
import { CancelarConAvisos } from './CancelarConAvisos';
import { MenuClase } from './MenuClase';
import { PlazoRecordatorio } from './PlazoRecordatorio';
import { ReasignarAlumnoSheet } from './ReasignarAlumnoSheet';

interface HojasDeClaseProps {
  hojas: EstadoHojasDeClase;
  agenda: AgendaCargada;
  hoy: Date;
  onCopiada: (copia: ClaseCopiada) => void;
}

/** The sheets with which the agenda acts on a class. */
export function HojasDeClase({ hojas, agenda, hoy, onCopiada }: HojasDeClaseProps) {
  // Written below as `reasignada && reasignada.id` so that no class gives null. The sheet opens on
  // `claseId !== null`, so the undefined of `reasignada?.id` would count as open.
  const reasignada = hojas.claseDe('reasignar');
  return (
    <>
      <MenuClase hojas={hojas} />
      <PlazoRecordatorio hojas={hojas} />
      <CancelarConAvisos clase={hojas.claseDe('cancelar')} onClose={hojas.cerrar} />
      <CopiarClaseModal
        clase={hojas.claseDe('copiar')}
        dias={agenda.dias}
        clases={agenda.clases}
        eventos={agenda.eventos}
        sesiones={agenda.sesiones}
        claseCountByDay={agenda.claseCountByDay}
        consulta={agenda.consultaDe(agenda.dias)}
        hoy={hoy}
        onClose={hojas.cerrar}
        onCopySuccess={onCopiada}
      />
      <ReasignarAlumnoSheet
        claseId={reasignada && reasignada.id}
        franja={reasignada ? franjaClase(reasignada) : undefined}
        liberada={reasignada?.liberada}
        onClose={hojas.cerrar}
        onReasignada={invalidarAgenda}
      />
    </>
  );
}
