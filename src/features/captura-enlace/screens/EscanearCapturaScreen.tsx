/*
 * Reads QR codes with the camera and opens the capture whose token they carry. VistaCamara passes
 * each text to alVerCodigo, which either navigates or sets a message that replaces the hint in the
 * footer. Without camera permission the screen shows a request for it and no camera.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SinPermisoCamara } from '@/features/identity-scan';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { VistaCamara } from '@/shared/ui/camera/VistaCamara';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

import { extraerTokenDeEnlace } from '../rules/enlace';

/** Opens on this phone the capture that a desk computer shows as a QR code. */
export function EscanearCapturaScreen() {
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const permiso = useCameraAccess();
  const [mensaje, setMensaje] = useState<string | null>(null);
  // A ref and not state, because it must hold at once: a second reading before the next render
  // would otherwise navigate again. Nothing sets it back, so one mounted scanner opens one capture
  // at most.
  const abriendo = useRef(false);

  // A text without a token only sets the message and leaves the ref alone, so the camera goes on
  // reading and a later valid code still opens. The button in the footer just clears the message.
  function alVerCodigo(texto: string) {
    if (abriendo.current) return;
    const token = extraerTokenDeEnlace(texto);
    if (!token)
      return setMensaje(
        'Este código no es una captura de datos. Usa el QR que sale en la ficha del cliente.',
      );
    abriendo.current = true;
    setMensaje(null);
    const captura = { pathname: '/id/[token]', params: { token } } as const;
    // Replaced from here, the capture would take the place of the whole signed-in area.
    if (!router.canGoBack()) return router.replace(captura);
    // Back comes before push so that the scanner is off the stack when the capture goes on.
    // Leaving the capture then leads to the screen that opened the scanner, not to a live camera.
    router.back();
    router.push(captura);
  }

  if (!permiso.granted)
    return (
      <SinPermisoCamara
        titulo="Hace falta la cámara"
        texto="Se usa solo para leer el código QR de la captura."
        onPermitir={permiso.askOrOpenSettings}
      />
    );
  return (
    <View style={styles.pantalla}>
      <View style={styles.visor}>
        <VistaCamara onQr={alVerCodigo} />
        <View style={styles.marco} />
      </View>
      <View style={[styles.pie, { paddingBottom: bottom + space.l }]}>
        {mensaje ? (
          <>
            <Text strong tone="danger" style={styles.texto} accessibilityLiveRegion="polite">
              {mensaje}
            </Text>
            <Button size="lg" onPress={() => setMensaje(null)}>
              Volver a intentarlo
            </Button>
          </>
        ) : (
          <Text tone="muted" style={styles.texto}>
            Apunta al código QR que aparece en la pantalla del ordenador.
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The frame is inset by 22% above and below and 14% on each side, so it spans 56% of the viewer's
 * height and 72% of its width. It takes no touches, which pass to the camera view beneath.
 */
const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  visor: { flex: 1, backgroundColor: '#000' },
  marco: {
    position: 'absolute',
    top: '22%',
    bottom: '22%',
    left: '14%',
    right: '14%',
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.85)',
    borderRadius: radius.l,
    pointerEvents: 'none',
  },
  pie: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    minHeight: 96,
    padding: space.l,
    backgroundColor: tone.white,
  },
  texto: { textAlign: 'center' },
});
