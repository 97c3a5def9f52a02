import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useInicioClase } from '../../queries';
import { horaMadrid } from '../../rules/horaMadrid';
import { cifraKm } from '../../rules/km';

/** From which km and when the class started, if it was started in the app. */
export function LineaSalida({ claseId }: { claseId: number }) {
  const { data } = useInicioClase(claseId, true);
  if (!data?.iniciada || !data.inicio) return null;
  const { km_salida, at } = data.inicio;
  const hora = horaMadrid(at);
  return (
    <LineaAviso tone="muted" icon="flag">
      {`Salida ${cifraKm(km_salida)} km${hora ? ` · ${hora}` : ''}`}
    </LineaAviso>
  );
}
