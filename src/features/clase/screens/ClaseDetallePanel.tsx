import { useEffect, useRef } from 'react';

import { type Clase, nombreAlumno } from '@/features/agenda';
import { grabacionActivaDe, useRecorridoStore } from '@/features/recorrido';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useIr } from '@/shared/navigation/useIr';
import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { slate } from '@/shared/ui/theme/tokens';

import { GrabacionCard } from '../components/inicio/GrabacionCard';
import { FichaClase } from '../components/panel/FichaClase';
import { useClase } from '../hooks/useClase';
import { rutaCierre } from '../rules/rutaCierre';

// Time to read the toast before the screen changes.
const TRAS_ANULAR_MS = 600;
const TRAS_NO_PRESENTADO_MS = 900;

interface ClaseDetallePanelProps {
  claseId: number;
  /** A day around which the class lies, as 2026-03-10. */
  fechaHint?: string;
  /** At most once: the platform has answered, and the class is not there. */
  onNotFound?: () => void;
  /** Offered where the class would be, when it is not there. */
  onVolver?: () => void;
  onAfterCancel?: () => void;
}

/** One class, as a screen of its own or beside the agenda. Nothing that was entered for one passes to the next. */
export const ClaseDetallePanel = (props: ClaseDetallePanelProps) => <Panel key={props.claseId} {...props} />;

function Panel({ claseId, fechaHint, onNotFound, onVolver, onAfterCancel }: ClaseDetallePanelProps) {
  const ir = useIr();
  const estaDelante = useEstaDelante();
  const busqueda = useClase(claseId, fechaHint);
  const { clase, noEncontrada, agenda } = busqueda;

  // Only here can its recording be stopped: a class that was taken away meanwhile is in no agenda.
  const graba = useRecorridoStore((state) => grabacionActivaDe(claseId, state));
  const avisado = useRef(false);
  useEffect(() => {
    if (!noEncontrada || graba || avisado.current || !estaDelante()) return;
    avisado.current = true;
    onNotFound?.();
  });

  if (!clase)
    return (
      <Pantalla background={slate[100]}>
        <GrabacionCard claseId={claseId} />
        {noEncontrada ? (
          <Mensaje icon="alert-circle" title="Clase no encontrada o fuera del rango cargado">
            {onVolver && <Button onPress={onVolver}>Volver</Button>}
          </Mensaje>
        ) : agenda.isError ? (
          <ErrorCarga onRetry={agenda.refetch} loading={agenda.isFetching} />
        ) : (
          <Cargando />
        )}
      </Pantalla>
    );

  /** The vehicle may have moved although the student did not come: its arrival km is due all the same. */
  function cerrarKm({ vehiculo_id }: Clase) {
    if (vehiculo_id === null) return;
    setTimeout(
      () => ir({ pathname: '/(app)/(profesor)/cierre/km', params: { claseId } }),
      TRAS_NO_PRESENTADO_MS,
    );
  }

  return (
    <FichaClase
      clase={clase}
      busqueda={busqueda}
      onAlumno={(id) => ir({ pathname: '/(app)/(profesor)/alumno/[id]', params: { id } })}
      onAsistencia={() =>
        ir({
          pathname: '/(app)/(profesor)/asistencia/[claseId]',
          params: { claseId, alumnoNombre: nombreAlumno(clase) ?? '' },
        })
      }
      onContinuar={(paso) => ir(rutaCierre(paso, clase))}
      onFicha={() => ir(`/(app)/(profesor)/ficha/${clase.alumnos[0]?.inscripcion_id}`)}
      onAnulada={() => setTimeout(() => estaDelante() && onAfterCancel?.(), TRAS_ANULAR_MS)}
      onNoPresentado={() => cerrarKm(clase)}
    />
  );
}
