import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraPreview, type CameraPreviewProps } from '@/shared/native-safe/camera';

import { Text } from '../basics/Text';
import { radius, slate, space } from '../theme/tokens';

/** A cheap phone's lens takes two or three seconds. One that another app holds tells nothing. */
const PACIENCIA_MS = 8000;

export interface VistaCamaraProps extends Omit<CameraPreviewProps, 'onReady'> {
  /** Tells whether the lens is open: a shutter is off until then. */
  onLente?: (abierta: boolean) => void;
}

/** What the lens sees, in the box that it is put into; if it does not open, it says so. */
export function VistaCamara({ onLente, onFailure, ...props }: VistaCamaraProps) {
  const [abierta, setAbierta] = useState(false);
  const [fallida, setFallida] = useState(false);

  useEffect(() => {
    onLente?.(abierta);
    return () => onLente?.(false);
  }, [abierta, onLente]);
  useEffect(() => {
    const espera = setTimeout(() => setFallida(true), PACIENCIA_MS);
    return () => clearTimeout(espera);
  }, []);

  return (
    <>
      <CameraPreview
        {...props}
        onReady={() => setAbierta(true)}
        onFailure={() => {
          setFallida(true);
          onFailure?.();
        }}
      />
      {fallida && !abierta ? (
        <View style={styles.centro}>
          <Text strong tone="white" style={styles.aviso} accessibilityLiveRegion="polite">
            No se pudo abrir la cámara. Si la usa otra app, ciérrala.
          </Text>
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  // Above the frames and guides that are drawn over the preview.
  centro: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  aviso: {
    maxWidth: 200,
    padding: space.m,
    borderRadius: radius.m,
    textAlign: 'center',
    backgroundColor: slate[900],
  },
});
