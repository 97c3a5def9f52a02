import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';

/** The address names no class or session. */
export const NoValida = ({ title, onVolver }: { title: string; onVolver: () => void }) => (
  <Pantalla>
    <Mensaje icon="alert-circle" title={title}>
      <Button onPress={onVolver}>Volver</Button>
    </Mensaje>
  </Pantalla>
);
