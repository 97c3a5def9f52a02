/*
 * Photographs at a steady pace until a QR gives a result, then shows that result briefly and hands
 * it to the parent. Two effects form the chain: the first runs while there is permission and
 * neither failure nor reading, and the second starts once a reading is stored. A failure stops the
 * search until the user retries. Each reading may own a temporary photo file, which is deleted
 * here unless the reading reaches the parent.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { deleteTemporary } from '@/shared/native-safe/files/deleteTemporary';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { FilaDisparo } from '@/shared/ui/camera/FilaDisparo';
import { accent, space } from '@/shared/ui/theme/tokens';

import { useEmpezarConPermiso } from '../hooks/useCamara';
import { useMidniQrScan } from '../hooks/useMidniQrScan';
import type { ResultadoEscaneo, VerificacionMidni } from '../types';
import { BandaCamara } from './BandaCamara';
import { IdentidadVerificada } from './IdentidadVerificada';
import { SinPermisoCamara } from './SinPermisoCamara';
import { VisorCamara } from './VisorCamara';

/**
 * Milliseconds between attempts, not a promise of one photo each time: a tick that finds the
 * previous capture still running is skipped.
 */
const ENTRE_FOTOS = 900;
const VERIFICACION_A_LA_VISTA = 1500;

interface MidniQrScannerProps {
  /** Called once, with a document that was read. */
  onScanComplete: (resultado: ResultadoEscaneo) => void;
  onCancel: () => void;
}

/** Reads the QR of a digital identity card from another phone, without a button: it takes photos until one serves. */
export function MidniQrScanner({ onScanComplete, onCancel }: MidniQrScannerProps) {
  const { cameraRef, captureFrame, hasPermission, requestPermission, ...inicio } = useMidniQrScan();
  const [fallo, setFallo] = useState<string | null>(null);
  const [lectura, setLectura] = useState<VerificacionMidni | null>(null);
  // A ref, because it must outlive a restart of the search and change without a render. If a
  // capture takes 2000 ms from the tick at 900, the ticks at 1800 and 2700 do nothing and the next
  // photo is taken at 3600.
  const ocupado = useRef(false);
  useEmpezarConPermiso(inicio);

  const buscando = hasPermission && !fallo && !lectura;
  // Reaches the latest captureFrame without making it a dependency, so a new function on a render
  // does not restart the timer.
  const capturar = useEffectEvent(captureFrame);
  useEffect(() => {
    if (!buscando) return;
    let parado = false;

    function atender(paso: VerificacionMidni) {
      // A capture can end after the search was stopped. Nobody will receive its photo then, so the
      // file is removed at once.
      if (parado) return deleteTemporary(paso.data?.fotoUri);
      // Not finding a QR, or failing without a reason, just waits for the next tick. Another
      // reason, or a success, ends the search.
      const sinRemedio = paso.motivo && paso.motivo !== 'qr_no_detectado';
      if (!paso.success && !sinRemedio) return;
      // Set here and not left to the cleanup, which runs only after the next render; until then a
      // tick could start another capture.
      parado = true;
      if (paso.success) setLectura(paso);
      else setFallo(paso.error || 'QR no válido');
    }

    async function mirar() {
      if (parado || ocupado.current) return;
      ocupado.current = true;
      const paso = await capturar();
      ocupado.current = false;
      atender(paso);
    }
    const reloj = setInterval(() => void mirar(), ENTRE_FOTOS);
    return () => {
      parado = true;
      clearInterval(reloj);
    };
  }, [buscando]);

  const handleRetry = () => setFallo(null);

  const entregar = useEffectEvent(onScanComplete);
  useEffect(() => {
    if (!lectura) return;
    let entregada = false;
    const espera = setTimeout(() => {
      // Marked before the call, since the parent may unmount this component in answer. From here
      // on the photo belongs to the parent, and the cleanup must leave it alone.
      entregada = true;
      entregar({ success: true, data: lectura.data, origen: 'qr_midni' });
    }, VERIFICACION_A_LA_VISTA);
    return () => {
      clearTimeout(espera);
      if (!entregada) deleteTemporary(lectura.data?.fotoUri);
    };
  }, [lectura]);

  // Comes before the permission checks, so a finished reading stays on view whatever they say.
  if (lectura) return <IdentidadVerificada verificado={lectura.verificado} />;
  if (inicio.granted === null) return null;
  if (!hasPermission) {
    return (
      <SinPermisoCamara
        texto="Necesitamos la cámara para leer el QR del DNI digital"
        onPermitir={requestPermission}
        onCancel={onCancel}
      />
    );
  }
  return (
    <View style={styles.pantalla}>
      <VisorCamara
        ref={cameraRef}
        ancho={0.72}
        proporcion={1}
        smallPhotos
        texto="Encuadra el QR de MiDNI (DNI completo o simple): se lee solo"
      />
      <BandaCamara>
        {fallo ? (
          <>
            <Text strong tone="danger" style={styles.centrado} accessibilityLiveRegion="polite">
              {fallo}
            </Text>
            <FilaDisparo icon="x" label="Cancelar" onPress={onCancel}>
              <Button size="lg" icon="refresh-cw" onPress={handleRetry}>
                Reintentar
              </Button>
            </FilaDisparo>
          </>
        ) : (
          <>
            <View style={styles.busqueda}>
              <ActivityIndicator size="small" color={accent} />
              <Text style={styles.aviso}>Buscando QR… apunta al código</Text>
            </View>
            <Button variant="ghost" onPress={onCancel}>
              Cancelar
            </Button>
          </>
        )}
      </BandaCamara>
    </View>
  );
}

const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  centrado: { textAlign: 'center', paddingHorizontal: space.l },
  busqueda: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.l },
  aviso: { flexShrink: 1 },
});
