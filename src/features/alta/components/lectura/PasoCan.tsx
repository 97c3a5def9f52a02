/*
 * Asks for the CAN before the chip is read. The number lives in `chip`, not here: the field writes
 * it there, and the button and the keyboard both start the reading.
 */
import type { ReactNode } from 'react';

import { CampoCan, canValido, PanelNfc } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';

import type { CaminoLectura } from '../../hooks/useLectura';

interface PasoCanProps {
  chip: CaminoLectura['chip'];
  dibujo?: ReactNode;
  titulo: string;
  texto: string;
  aceptar: string;
  /**
   * The text of the button that calls `chip.dejarCan`.
   */
  salida: string;
}

export function PasoCan({ chip, dibujo, titulo, texto, aceptar, salida }: PasoCanProps) {
  // Used twice, because submitting from the keyboard does not pass through the disabled button.
  const completo = canValido(chip.can);
  return (
    <PanelNfc
      arriba
      dibujo={dibujo}
      titulo={titulo}
      texto={texto}
      botones={
        <>
          <Button size="lg" disabled={!completo} onPress={chip.leer}>
            {aceptar}
          </Button>
          <Button variant="ghost" onPress={chip.dejarCan}>
            {salida}
          </Button>
        </>
      }
    >
      <CampoCan
        accessibilityLabel="CAN"
        placeholder="000000"
        autoFocus
        value={chip.can}
        onChangeText={chip.setCan}
        onSubmitEditing={() => completo && chip.leer()}
      />
    </PanelNfc>
  );
}
