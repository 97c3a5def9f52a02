/*
 * Turns the outcome of a failed read into a title, optional advice and buttons. With the phone's
 * NFC off, the settings button comes first and retrying steps back to an outlined button;
 * otherwise retrying is the main action. The general advice is left out when NFC was off or the
 * person ended the read.
 */
import { Button } from '@/shared/ui/basics/Button';

import type { useNfcScan } from '../../hooks/useNfcScan';
import { CONSEJO_CHIP } from '../../rules/consejoChip';
import { abrirAjustesNfc } from '../../jobs/nfc/disponibilidad';
import { DibujoFallo } from './DibujoFallo';
import { PanelNfc } from './PanelNfc';

interface FalloChipProps {
  /**
   * Just the outcome of the read; a null error falls back to a general title.
   */
  nfc: Pick<ReturnType<typeof useNfcScan>, 'error' | 'nfcApagado' | 'cancelada'>;
  onRetry: () => void;
  onCancel: () => void;
}

/** Why a card was not read, and what can be done about it. */
export const FalloChip = ({ nfc: { error, nfcApagado, cancelada }, onRetry, onCancel }: FalloChipProps) => (
  <PanelNfc
    dibujo={<DibujoFallo icon="x" />}
    fallo
    titulo={error ?? 'No se ha podido leer el DNI.'}
    texto={nfcApagado || cancelada ? undefined : CONSEJO_CHIP}
    botones={
      <>
        {nfcApagado ? (
          <Button size="lg" onPress={() => void abrirAjustesNfc()}>
            Abrir ajustes de NFC
          </Button>
        ) : null}
        <Button size="lg" variant={nfcApagado ? 'outline' : 'primary'} onPress={onRetry}>
          Reintentar
        </Button>
        <Button size="lg" variant="ghost" onPress={onCancel}>
          Cancelar
        </Button>
      </>
    }
  />
);
