import { grabacionActivaDe, useRecorridoStore } from '@/features/recorrido';
import { Card } from '@/shared/ui/basics/Card';

import { FilaGrabacion } from './FilaGrabacion';

/** Stands where the started class would: whatever is known of a class, its recording can be stopped. */
export function GrabacionCard({ claseId }: { claseId: number }) {
  const graba = useRecorridoStore((state) => grabacionActivaDe(claseId, state));
  return graba ? (
    <Card>
      <FilaGrabacion claseId={claseId} />
    </Card>
  ) : null;
}
