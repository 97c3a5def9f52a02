import { buildClaseCountByDay, type Clase, CopiarClaseModal, useMiAgenda } from '@/features/agenda';
import { diasSeguidos } from '@/shared/format/dias';
import { formatPgFechaLarga } from '@/shared/format/timestamp';
import { showToast } from '@/shared/ui/feedback/showToast';

import { rangoAlrededor, type useClase } from '../../hooks/useClase';

const DIAS_DESTINO = 14;

interface CopiaDeClaseProps {
  clase: Clase;
  busqueda: ReturnType<typeof useClase>;
  visible: boolean;
  onClose: () => void;
}

/** Copies the class to one of the days from its own on, or from today on when that has passed. */
export function CopiaDeClase({ clase, busqueda, visible, onClose }: CopiaDeClaseProps) {
  const { hoy, referencia } = busqueda;
  const primero = referencia < hoy ? hoy : referencia;
  // Today can always be chosen, however far ahead the class is.
  const agenda = useMiAgenda(rangoAlrededor(hoy, primero), { enabled: visible });
  const clases = agenda.data?.clases ?? [];
  return (
    <CopiarClaseModal
      clase={visible ? clase : null}
      dias={diasSeguidos(primero, DIAS_DESTINO)}
      clases={clases}
      claseCountByDay={buildClaseCountByDay(clases)}
      consulta={agenda}
      hoy={hoy}
      onClose={onClose}
      onCopySuccess={({ fecha_hora_inicio }) =>
        showToast(`Copiada al ${formatPgFechaLarga(fecha_hora_inicio)}`, 'success', 'Clase copiada')
      }
    />
  );
}
