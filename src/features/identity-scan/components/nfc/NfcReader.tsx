import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Cargando } from '@/shared/ui/states/Cargando';
import { tone } from '@/shared/ui/theme/tokens';

import { useNfcScan } from '../../hooks/useNfcScan';
import { CONSEJO_CHIP } from '../../rules/consejoChip';
import { abrirAjustesNfc } from '../../services/nfc/disponibilidad';
import type { ResultadoEscaneo } from '../../types';
import { DibujoTelefono } from './DibujoTelefono';
import { EntradaCan } from './EntradaCan';
import { Giro } from './Giro';
import { PanelNfc } from './PanelNfc';

interface NfcReaderProps {
  /** Called once, with the document. The reader stays empty until its parent takes it away. */
  onScanComplete: (resultado: ResultadoEscaneo) => void;
  onCancel: () => void;
}

const Fallo = ({ icon }: { icon: NombreIcono }) => (
  <View style={styles.fallo}>
    <Icono name={icon} size={36} color={tone.danger} />
  </View>
);

/** Reads the chip of an identity card, from its access number to the person's data. */
export function NfcReader({ onScanComplete, onCancel }: NfcReaderProps) {
  const nfc = useNfcScan();
  const [can, setCan] = useState('');
  const [pidiendoCan, setPidiendoCan] = useState(true);
  const [fallida, setFallida] = useState(false);

  async function iniciar() {
    setPidiendoCan(false);
    setFallida(false);
    const resultado = await nfc.startScan(can || undefined);
    if (resultado.success && resultado.data) onScanComplete(resultado);
    else setFallida(true);
  }

  function reintentar() {
    nfc.reset();
    setFallida(false);
    setPidiendoCan(true);
  }

  const cancelar = (
    <Button
      size="lg"
      fullWidth
      variant="ghost"
      onPress={() => {
        if (nfc.status === 'scanning') void nfc.cancelScan();
        onCancel();
      }}
    >
      Cancelar
    </Button>
  );

  const girando = (
    <Giro>
      <DibujoTelefono />
    </Giro>
  );

  if (nfc.isNfcSupported === null) return <Cargando text="Verificando NFC..." />;
  if (!nfc.isNfcSupported)
    return (
      <PanelNfc
        dibujo={<Fallo icon="alert-circle" />}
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
      <PanelNfc
        dibujo={girando}
        titulo="Buscando DNI..."
        texto="Manten el DNI cerca del telefono"
        botones={cancelar}
      />
    );
  if (nfc.status === 'reading')
    return (
      <PanelNfc
        dibujo={girando}
        titulo={nfc.statusDetail || 'Leyendo datos...'}
        texto={nfc.tarjetaSoltada ? 'Ya puedes retirar el DNI' : 'No muevas el DNI hasta que termine'}
      />
    );
  if (pidiendoCan)
    return <EntradaCan can={can} onChange={setCan} onIniciar={() => void iniciar()} onCancel={onCancel} />;
  if (fallida || nfc.status === 'error')
    return (
      <PanelNfc
        dibujo={<Fallo icon="x" />}
        fallo
        titulo={nfc.error ?? 'No se ha podido leer el DNI.'}
        texto={nfc.nfcApagado ? undefined : CONSEJO_CHIP}
        botones={
          <>
            {nfc.nfcApagado ? (
              <Button size="lg" fullWidth onPress={() => void abrirAjustesNfc()}>
                Abrir ajustes de NFC
              </Button>
            ) : null}
            <Button size="lg" fullWidth variant={nfc.nfcApagado ? 'outline' : 'primary'} onPress={reintentar}>
              Reintentar
            </Button>
            {cancelar}
          </>
        }
      />
    );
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

const styles = StyleSheet.create({
  fallo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: tone.dangerSoft,
  },
});
