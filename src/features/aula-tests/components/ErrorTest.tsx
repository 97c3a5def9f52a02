import { Button } from '@/shared/ui/Button';
import { Mensaje } from '@/shared/ui/Mensaje';
import { Pantalla } from '@/shared/ui/Pantalla';

interface ErrorTestProps {
  texto: string;
  onVolver: () => void;
  /** Only where something can be sent again. */
  onReintentar?: () => void;
}

export const ErrorTest = ({ texto, onVolver, onReintentar }: ErrorTestProps) => (
  <Pantalla>
    <Mensaje icon="alert-circle" titulo={texto}>
      {onReintentar ? <Button onPress={onReintentar}>Reintentar</Button> : null}
      <Button variant="outline" onPress={onVolver}>
        Volver
      </Button>
    </Mensaje>
  </Pantalla>
);
