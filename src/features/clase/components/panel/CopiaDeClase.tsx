import { buildClaseCountByDay, type Clase, CopiarClaseModal } from '@/features/agenda';
import { diasSeguidos } from '@/shared/format/dias';
import { formatPgFechaLarga } from '@/shared/format/timestamp';
import { showToast } from '@/shared/ui/feedback/showToast';

import type { useClase } from '../../hooks/useClase';

const DIAS_DESTINO = 14;

interface CopiaDeClaseProps {
  clase: Clase;
  busqueda: ReturnType<typeof useClase>;
  visible: boolean;
  onClose: () => void;
}

/** Copies the class to one of the days that the panel has loaded. */
export function CopiaDeClase({ clase, busqueda, visible, onClose }: CopiaDeClaseProps) {
  const { agenda, hoy, referencia } = busqueda;
  const clases = agenda.data?.clases ?? [];
  return (
    <CopiarClaseModal
      clase={visible ? clase : null}
      dias={diasSeguidos(referencia, DIAS_DESTINO)}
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
