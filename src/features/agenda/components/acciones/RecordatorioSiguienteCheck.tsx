/*
 * Shows a checkbox for reminding the student of a later class, or nothing at all; the tick itself
 * belongs to the parent.
 */
import { fechaHoraCortaMadrid } from '@/shared/format/zonas';
import { FilaCasilla } from '@/shared/ui/forms/FilaCasilla';

import type { SiguienteClase } from '../../services/clases';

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
  // Covers both null and undefined, so nothing shows before the query has answered either.
  if (!siguiente) return null;
  const { hora, profesor, recordadaAt } = siguiente;
  // Read aloud as it is; only the visible label adds the teacher, when there is one.
  const label = `Enviarle también el recordatorio de su clase de las ${hora}`;
  return (
    <FilaCasilla
      label={profesor ? `${label} con ${profesor}` : label}
      help={recordadaAt ? `Ya se le recordó el ${fechaHoraCortaMadrid(recordadaAt, ', ')}` : undefined}
      accessibilityLabel={label}
      accessibilityHint="Al anular, el alumno recibe el recordatorio de esa clase"
      checked={marcado}
      onToggle={onToggle}
    />
  );
}
