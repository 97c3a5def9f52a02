import { Button } from '../basics/Button';
import { Mensaje, type MensajeProps } from './Mensaje';

interface ErrorCargaProps extends Partial<Omit<MensajeProps, 'children'>> {
  onRetry: () => unknown;
  /** What "Reintentar" does, for a screen reader. */
  retryHint?: string;
  /** The new try is on its way. */
  loading?: boolean;
}

/** A load that failed: never to be taken for an empty one. */
export function ErrorCarga({
  icon = 'cloud-off',
  color,
  title = 'No se pudo cargar',
  text,
  onRetry,
  retryHint,
  loading = false,
}: ErrorCargaProps) {
  return (
    <Mensaje icon={icon} color={color} title={title} text={text}>
      <Button
        variant="outline"
        loading={loading}
        accessibilityHint={retryHint}
        onPress={() => void onRetry()}
      >
        Reintentar
      </Button>
    </Mensaje>
  );
}
