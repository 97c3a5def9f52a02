/*
 * Shows the camera that reads the device's code, or a button to allow it when access is denied.
 * The text read goes straight to onQr, and the parent answers through validando, which lays a veil
 * over the box. The code is neither checked nor kept here.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { VistaCamara } from '@/shared/ui/camera/VistaCamara';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface VisorQrProps {
  /**
   * The veil covers the camera but does not unmount it.
   */
  validando: boolean;
  onQr: (texto: string) => void;
}

/** The box in which the device's code is scanned. It never asks for the camera by itself: the code can be pasted. */
export function VisorQr({ validando, onQr }: VisorQrProps) {
  // granted has a third state besides true and false: until the answer is known, neither camera
  // nor request is drawn.
  const permiso = useCameraAccess();
  return (
    <View style={styles.caja}>
      {permiso.granted ? <VistaCamara onQr={onQr} /> : null}
      {permiso.granted === false ? (
        <View style={styles.centro}>
          <Icono name="camera" size={32} color={tone.muted} />
          <Text tone="muted" style={styles.texto}>
            Se necesita la cámara para escanear el código QR
          </Text>
          <Button variant="outline" size="lg" onPress={() => void permiso.askOrOpenSettings()}>
            Permitir cámara
          </Button>
        </View>
      ) : null}
      {validando ? (
        <View style={[styles.centro, styles.velo]} accessibilityLiveRegion="polite">
          <ActivityIndicator size="large" color={tone.white} />
          <Text variant="headline" tone="white">
            Validando…
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * centro fills the whole box, so the veil covers the camera. The suffix e6 is an alpha of 230 out
 * of 255, about 90 %, and needs slate[900] to be a six-digit hex colour.
 */
const styles = StyleSheet.create({
  caja: { height: 320, overflow: 'hidden', borderRadius: radius.l, backgroundColor: slate[100] },
  centro: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.xl,
  },
  velo: { backgroundColor: `${slate[900]}e6` },
  texto: { textAlign: 'center' },
});
