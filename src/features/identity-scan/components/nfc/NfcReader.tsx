/*
 * Picks one panel per render from the NFC hook's status and two local flags, tested in a fixed
 * order: support, success, a running read, code entry, failure, and a plain start panel last.
 * Starting a read closes the code form and waits for the hook; a result with data goes to the
 * parent, and anything else raises the failure flag. Retrying leads back to the code form.
 */
import { useState } from 'react';

import { Button } from '@/shared/ui/basics/Button';
import { Cargando } from '@/shared/ui/states/Cargando';

import { useNfcScan } from '../../hooks/useNfcScan';
import type { ResultadoEscaneo } from '../../types';
import { DibujoFallo } from './DibujoFallo';
import { DibujoTelefono } from './DibujoTelefono';
import { EntradaCan } from './EntradaCan';
import { FalloChip } from './FalloChip';
import { LeyendoChip } from './LeyendoChip';
import { PanelNfc } from './PanelNfc';

interface NfcReaderProps {
  /** Called once, with the document. The reader stays empty until its parent takes it away. */
  onScanComplete: (resultado: ResultadoEscaneo) => void;
  onCancel: () => void;
}

/** Reads the chip of an identity card, from its access number to the person's data. */
export function NfcReader({ onScanComplete, onCancel }: NfcReaderProps) {
  const nfc = useNfcScan();
  const [can, setCan] = useState('');
  const [pidiendoCan, setPidiendoCan] = useState(true);
  const [fallida, setFallida] = useState(false);

  async function iniciar() {
    // The form is tested before the failure panel, so it has to be closed here, or a failed read
    // would show the form instead of its error.
    setPidiendoCan(false);
    setFallida(false);
    const resultado = await nfc.startScan(can || undefined);
    if (resultado.success && resultado.data) onScanComplete(resultado);
    else setFallida(true);
  }

  function reintentar() {
    // Clears the hook's error but not `can`, so the form comes back with the code already filled
    // in.
    nfc.reset();
    setFallida(false);
    setPidiendoCan(true);
  }

  function cancelar() {
    // Not awaited: the parent hears of the cancellation at once, while the hook frees the phone in
    // its own time.
    if (nfc.status === 'scanning') void nfc.cancelScan();
    onCancel();
  }

  // Null means that the check for NFC is still running, which is not the same as false.
  if (nfc.isNfcSupported === null) return <Cargando text="Verificando NFC..." />;
  if (!nfc.isNfcSupported)
    return (
      <PanelNfc
        dibujo={<DibujoFallo icon="alert-circle" />}
        titulo="NFC no disponible en este dispositivo"
        botones={
          <Button size="lg" fullWidth variant="outline" onPress={onCancel}>
            Volver
          </Button>
        }
      />
    );
  if (nfc.status === 'success') return null;
  if (nfc.status === 'scanning')
    return (
      <LeyendoChip titulo="Buscando DNI..." texto="Manten el DNI cerca del telefono" onCancel={cancelar} />
    );
  if (nfc.status === 'reading')
    return (
      <LeyendoChip
        titulo={nfc.statusDetail || 'Leyendo datos...'}
        texto={nfc.tarjetaSoltada ? 'Ya puedes retirar el DNI' : 'No muevas el DNI hasta que termine'}
      />
    );
  if (pidiendoCan)
    return <EntradaCan can={can} onChange={setCan} onIniciar={() => void iniciar()} onCancel={onCancel} />;
  if (fallida || nfc.status === 'error')
    return <FalloChip nfc={nfc} onRetry={reintentar} onCancel={cancelar} />;
  return (
    <PanelNfc
      dibujo={<DibujoTelefono />}
      titulo="Escanear DNI con NFC"
      texto="Acerca el chip del DNI a la parte trasera del dispositivo"
      botones={
        <Button size="lg" fullWidth onPress={() => void iniciar()}>
          Iniciar escaneo
        </Button>
      }
    />
  );
}
