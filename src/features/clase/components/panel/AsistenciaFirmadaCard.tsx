/*
 * Shows when the attendance of a class was signed, as a row that can be tapped, and nothing at all
 * while its notes hold no signature.
 */
import { type Clase, hasFirma, parseAsistencia } from '@/features/agenda';
import { formatPgFechaLarga, formatPgHora } from '@/shared/format/timestamp';
import { Card } from '@/shared/ui/basics/Card';

import { FilaPanel } from './FilaPanel';

export function AsistenciaFirmadaCard({ clase, onPress }: { clase: Clase; onPress: () => void }) {
  const asistencia = parseAsistencia(clase.notas);
  if (!hasFirma(asistencia)) return null;
  // A signature may lack its time: the row then keeps its title and drops the detail.
  const cuando = asistencia?.registrada_at;
  return (
    <Card padding="none">
      <FilaPanel
        icon="check-circle"
        value="Asistencia firmada"
        tone="success"
        detail={cuando ? `${formatPgFechaLarga(cuando)} · ${formatPgHora(cuando)}` : undefined}
        mark="chevron-right"
        onPress={onPress}
      />
    </Card>
  );
}
