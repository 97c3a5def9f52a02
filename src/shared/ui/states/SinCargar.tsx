import { Button } from '../basics/Button';
import type { NombreIcono } from '../basics/Icono';
import { LineaAviso } from './LineaAviso';

interface SinCargarProps {
  icon?: NombreIcono;
  onRetry: () => unknown;
  /** The new try is on its way. */
  loading: boolean;
  children: string;
}

/** Stands in place of one part that never arrived, on a screen or a sheet that is of use without it. */
export const SinCargar = ({ icon = 'cloud-off', onRetry, loading, children }: SinCargarProps) => (
  <LineaAviso
    tone="warning"
    icon={icon}
    right={
      <Button variant="ghost" size="sm" loading={loading} onPress={() => void onRetry()}>
        Reintentar
      </Button>
    }
  >
    {children}
  </LineaAviso>
);
