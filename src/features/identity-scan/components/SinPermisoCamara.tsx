import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';

interface SinPermisoCamaraProps {
  titulo?: string;
  texto: string;
  onPermitir: () => Promise<void>;
  /** Without it there is another way out. */
  onCancel?: () => void;
  /** What the way out is called. */
  salida?: string;
}

/** Takes the place of a camera that may not be used. */
export function SinPermisoCamara({
  titulo = 'Permiso de cámara requerido',
  texto,
  onPermitir,
  onCancel,
  salida = 'Cancelar',
}: SinPermisoCamaraProps) {
  return (
    <Pantalla>
      <Mensaje icon="camera-off" title={titulo} text={texto}>
        <Button size="lg" onPress={() => void onPermitir()}>
          Permitir cámara
        </Button>
        {onCancel ? (
          <Button size="lg" variant="ghost" onPress={onCancel}>
            {salida}
          </Button>
        ) : null}
      </Mensaje>
    </Pantalla>
  );
}
