import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate } from '@/shared/ui/theme/tokens';

/** Why a screen offers no writes. */
export const AvisoBloqueo = ({ motivo }: { motivo: string | null }) =>
  motivo ? (
    <LineaAviso tone="muted" icon="lock" background={slate[200]}>
      {motivo}
    </LineaAviso>
  ) : null;
