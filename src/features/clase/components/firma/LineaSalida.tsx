import { numeroEs } from '@/shared/format/numero';
import { fechaHoraCortaMadrid } from '@/shared/format/zonas';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useInicioClase } from '../../queries';

/** From which km and when the class started, if it was started in the app. */
export function LineaSalida({ claseId }: { claseId: number }) {
  const { data } = useInicioClase(claseId, true);
  if (!data?.iniciada || !data.inicio) return null;
  const { km_salida, at } = data.inicio;
  const hora = fechaHoraCortaMadrid(at).slice(-5);
  return (
    <LineaAviso tone="muted" icon="flag">
      {`Salida ${km_salida === null ? '—' : numeroEs(km_salida)} km${hora && ` · ${hora}`}`}
    </LineaAviso>
  );
}
