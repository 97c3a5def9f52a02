import { Button } from './Button';
import { Mensaje, type MensajeProps } from './Mensaje';

interface ErrorCargaProps extends Partial<Omit<MensajeProps, 'children'>> {
  onReintentar: () => unknown;
  /** The new try is on its way. */
  reintentando?: boolean;
}

/** A load that failed: never to be taken for an empty one. */
export function ErrorCarga({
  icon = 'cloud-off',
  titulo = 'No se pudo cargar',
  texto,
  onReintentar,
  reintentando = false,
}: ErrorCargaProps) {
  return (
    <Mensaje icon={icon} titulo={titulo} texto={texto}>
      <Button variant="outline" loading={reintentando} onPress={() => void onReintentar()}>
        Reintentar
      </Button>
    </Mensaje>
  );
}
