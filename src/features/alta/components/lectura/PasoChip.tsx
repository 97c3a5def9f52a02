import type { ReactNode } from 'react';

import { FalloChip, LeyendoChip } from '@/features/identity-scan';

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
  const { status, statusDetail } = chip.nfc;
  if (status === 'error')
    return <FalloChip nfc={chip.nfc} onRetry={chip.reintentar} onCancel={chip.cancelar} />;
  const esperando = status === 'scanning';
  return (
    <LeyendoChip
      titulo={esperando ? 'Aproxima el DNI' : statusDetail || 'Leyendo datos...'}
      texto={texto}
      onCancel={cancelable && esperando ? chip.cancelar : undefined}
    >
      {children}
    </LeyendoChip>
  );
}
