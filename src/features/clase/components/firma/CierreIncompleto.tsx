import type { PasoCierre } from '@/features/agenda';
import { Button } from '@/shared/ui/basics/Button';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

const FALTA: Record<PasoCierre, string> = {
  km: 'Falta registrar los kilómetros del vehículo.',
  firma_profesor: 'Falta la firma del profesor.',
};

interface CierreIncompletoProps {
  /** The step that the closing still lacks. */
  falta: PasoCierre;
  /** Left out where the way there has a button of its own. */
  onContinuar?: () => void;
}

export const CierreIncompleto = ({ falta, onContinuar }: CierreIncompletoProps) => (
  <LineaAviso
    tone="warning"
    title="Cierre incompleto"
    right={
      onContinuar && (
        <Button size="sm" onPress={onContinuar}>
          Continuar
        </Button>
      )
    }
  >
    {FALTA[falta]}
  </LineaAviso>
);
