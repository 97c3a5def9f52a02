import { useIrAPestana } from '@/shared/navigation/useIrAPestana';

import { AGENDA, useVolverAAgenda } from '../hooks/useSalir';
import { ClaseDetallePanel } from './ClaseDetallePanel';

interface ClaseDetalleScreenProps {
  /** Null when the address names none. */
  claseId: number | null;
  /** The day of the class, when whoever opened it knew that. */
  fecha?: string;
  /** It was chosen from a student's history, which lists other instructors' classes too: those are in no agenda here. */
  deHistorial: boolean;
}

export function ClaseDetalleScreen({ claseId, fecha, deHistorial }: ClaseDetalleScreenProps) {
  const irAPestana = useIrAPestana();
  const volver = useVolverAAgenda();
  const verElDia = () => irAPestana({ pathname: AGENDA, params: { dia: fecha, t: String(Date.now()) } });
  return (
    <ClaseDetallePanel
      claseId={claseId ?? 0}
      fechaHint={fecha}
      onNotFound={!deHistorial && /^\d{4}-\d{2}-\d{2}$/.test(fecha ?? '') ? verElDia : undefined}
      onVolver={volver}
      onAfterCancel={volver}
    />
  );
}
