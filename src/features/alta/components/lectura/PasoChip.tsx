import type { ReactNode } from 'react';

import { CONSEJO_CHIP, DibujoTelefono, Giro, PanelNfc } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { tone } from '@/shared/ui/theme/tokens';

import type { CaminoLectura } from '../../hooks/useLectura';

interface PasoChipProps {
  chip: CaminoLectura['chip'];
  texto: string;
  /** The wait for the card can be given up: for a screen without a header to leave by. */
  cancelable?: boolean;
  children?: ReactNode;
}

/** The wait for the card, its reading, and why that failed. */
export function PasoChip({ chip, texto, cancelable, children }: PasoChipProps) {
  const { status, statusDetail, error, nfcApagado } = chip.nfc;
  const cancelar = (
    <Button size="lg" variant="ghost" onPress={chip.cancelar}>
      Cancelar
    </Button>
  );
  if (status === 'error')
    return (
      <PanelNfc
        fallo
        dibujo={<Icono name="x-circle" size={64} color={tone.danger} />}
        titulo={error ?? ''}
        texto={nfcApagado ? undefined : CONSEJO_CHIP}
        botones={
          <>
            <Button size="lg" onPress={chip.reintentar}>
              Reintentar
            </Button>
            {cancelar}
          </>
        }
      />
    );
  const esperando = status === 'scanning';
  return (
    <PanelNfc
      dibujo={
        <Giro>
          <DibujoTelefono />
        </Giro>
      }
      titulo={esperando ? 'Aproxima el DNI' : statusDetail || 'Leyendo datos...'}
      texto={texto}
      botones={cancelable && esperando ? cancelar : null}
    >
      {children}
    </PanelNfc>
  );
}
