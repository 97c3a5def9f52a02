import { fechaHoraCortaMadrid } from '@/shared/format/zonas';

import type { SiguienteClase } from '../../services/clases';
import { Casilla } from './Casilla';

interface RecordatorioSiguienteCheckProps {
  siguiente: SiguienteClase | null | undefined;
  marcado: boolean;
  onToggle: () => void;
}

/** Offers to remind the student of the class that they still have that day. Nothing when they have none. */
export function RecordatorioSiguienteCheck({
  siguiente,
  marcado,
  onToggle,
}: RecordatorioSiguienteCheckProps) {
  if (!siguiente) return null;
  const { hora, profesor, recordadaAt } = siguiente;
  const label = `Enviarle también el recordatorio de su clase de las ${hora}`;
  return (
    <Casilla
      titulo={profesor ? `${label} con ${profesor}` : label}
      detalle={recordadaAt ? `Ya se le recordó el ${fechaHoraCortaMadrid(recordadaAt, ', ')}` : undefined}
      label={label}
      hint="Al anular, el alumno recibe el recordatorio de esa clase"
      marcado={marcado}
      onToggle={onToggle}
    />
  );
}
