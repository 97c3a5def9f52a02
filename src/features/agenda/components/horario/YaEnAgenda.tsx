import { Button } from '@/shared/ui/basics/Button';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

/** In place of a sheet's main button: what it sent is stored, although the answer was lost. */
export const YaEnAgenda = ({ children, onAceptar }: { children: string; onAceptar: () => void }) => (
  <>
    <LineaAviso tone="success">{children}</LineaAviso>
    <Button size="lg" onPress={onAceptar}>
      ACEPTAR
    </Button>
  </>
);
