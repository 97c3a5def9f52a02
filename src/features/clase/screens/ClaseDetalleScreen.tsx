import { useRouter } from 'expo-router';

import { AGENDA, useVolverAAgenda } from '../hooks/useSalir';
import { ClaseDetallePanel } from './ClaseDetallePanel';

interface ClaseDetalleScreenProps {
  /** Null when the address names none. */
  claseId: number | null;
  /** The day of the class, when whoever opened it knew that. */
  fecha?: string;
}

export function ClaseDetalleScreen({ claseId, fecha }: ClaseDetalleScreenProps) {
  const router = useRouter();
  const volver = useVolverAAgenda();
  // `replace` would put a second set of tabs above those that lie below this screen.
  const verElDia = () =>
    router.dismissTo({ pathname: AGENDA, params: { dia: fecha, t: String(Date.now()) } });
  return (
    <ClaseDetallePanel
      claseId={claseId ?? 0}
      fechaHint={fecha}
      onNotFound={/^\d{4}-\d{2}-\d{2}$/.test(fecha ?? '') ? verElDia : undefined}
      onAfterCancel={volver}
    />
  );
}
