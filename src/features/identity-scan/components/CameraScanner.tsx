/*
 * Joins the camera view to `useOcrScan`, which takes the photo, reads it and supplies the status
 * and error shown here. A press on the shutter runs `capturar`, which waits for the reading and
 * gives it to the parent. The remaining values of the hook go to `useEmpezarConPermiso` as they
 * are.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { FilaDisparo } from '@/shared/ui/camera/FilaDisparo';
import { space } from '@/shared/ui/theme/tokens';

import { useEmpezarConPermiso } from '../hooks/useCamara';
import { useOcrScan } from '../hooks/useOcrScan';
import type { ResultadoEscaneo } from '../types';
import { BandaCamara } from './BandaCamara';
import { SinPermisoCamara } from './SinPermisoCamara';
import { VisorCamara } from './VisorCamara';

interface CameraScannerProps {
  /** Gets every reading, failed ones too: the reader stays open for another try. */
  onScanComplete: (resultado: ResultadoEscaneo) => void;
  onCancel: () => void;
}

/** Photographs the front of an identity card and reads its text. */
export function CameraScanner({ onScanComplete, onCancel }: CameraScannerProps) {
  const { cameraRef, status, error, captureAndProcess, hasPermission, requestPermission, ...inicio } =
    useOcrScan();
  const [hayLente, setHayLente] = useState(false);
  // Tells a reading that ends late whether this screen is still mounted; a ref, because the
  // waiting function must see the current value.
  const abierto = useRef(true);
  const leyendo = status === 'reading';
  useEmpezarConPermiso(inicio);
  useEffect(() => {
    // Set again on mount because React's Strict Mode runs the cleanup and then the effect once
    // more in development. Without it the ref would stay false and readings would be dropped.
    abierto.current = true;
    return () => void (abierto.current = false);
  }, []);

  async function capturar() {
    const resultado = await captureAndProcess();
    if (abierto.current) onScanComplete(resultado);
  }

  // While the permission is still unknown nothing is drawn, so the refusal screen does not flash
  // up before the answer.
  if (inicio.granted === null) return null;
  if (!hasPermission) {
    return (
      <SinPermisoCamara
        texto="Necesitamos acceso a la cámara para escanear documentos"
        onPermitir={requestPermission}
        onCancel={onCancel}
      />
    );
  }
  return (
    <View style={styles.pantalla}>
      <VisorCamara
        ref={cameraRef}
        onLente={setHayLente}
        ancho={0.85}
        proporcion={0.63}
        texto="Encuadra el DNI dentro del marco"
      />
      <BandaCamara>
        {error ? (
          <Text tone="danger" strong style={styles.centrado} accessibilityLiveRegion="polite">
            {error}
          </Text>
        ) : null}
        <FilaDisparo icon="x" label="Cancelar" onPress={onCancel}>
          <Disparador loading={leyendo} disabled={!hayLente} onPress={() => void capturar()} />
        </FilaDisparo>
        <Text variant="caption" tone="muted">
          {leyendo ? 'Procesando imagen...' : 'Pulsa el botón para capturar'}
        </Text>
      </BandaCamara>
    </View>
  );
}

const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  centrado: { textAlign: 'center', paddingHorizontal: space.l },
});
