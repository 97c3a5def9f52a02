/*
 * Offers the larger buttons that depend on the state of a class: confirm it, evaluate its sheet,
 * or undo a no-show. `controles` decides which of them exist, while `useEstadoClase` does the two
 * writes and tells which one is running.
 */
import { Button } from '@/shared/ui/basics/Button';
import { tone } from '@/shared/ui/theme/tokens';

import { useEstadoClase } from '../../hooks/useAccionesClase';
import type { Controles } from '../../rules/controles';

interface BotonesEstadoProps {
  claseId: number;
  controles: Controles;
  /** What a write made of the class is on its way: until then its buttons would ask for the same again. */
  releyendo: boolean;
  onFicha: () => void;
}

export function BotonesEstado({ claseId, controles, releyendo, onFicha }: BotonesEstadoProps) {
  // Each write changes only the label of its own button. `releyendo` disables both without
  // touching the labels, and the evaluation button stays free because it merely calls the parent.
  const { handleConfirmar, confirmando, handleRevertirNoShow, deshaciendo } = useEstadoClase(claseId);
  return (
    <>
      {controles.confirmar && (
        <Button
          size="lg"
          fullWidth
          icon="check"
          disabled={confirmando || releyendo}
          onPress={() => void handleConfirmar()}
        >
          {confirmando ? 'Confirmando…' : 'Confirmar clase'}
        </Button>
      )}
      {controles.evaluarFicha && (
        <Button variant="outline" size="lg" fullWidth icon="clipboard" onPress={onFicha}>
          Evaluar ficha DGT
        </Button>
      )}
      {controles.deshacerNoShow && (
        <Button
          variant="outline"
          size="lg"
          fullWidth
          accent={tone.warning}
          disabled={deshaciendo || releyendo}
          onPress={() => void handleRevertirNoShow()}
        >
          {deshaciendo ? 'Deshaciendo…' : 'Deshacer "No presentado"'}
        </Button>
      )}
    </>
  );
}
