/*
 * Asks for camera access first, then shows a preview with a face guide and a shutter, and hands
 * the shot to useCapturaFacial for comparison. The footer follows `resultado`: the shutter while
 * it is null, a banner once there is one, and two more buttons when the faces do not match. Trying
 * again goes back through the hook, while accepting anyway passes the failed result to onVerified.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Camera } from '@/shared/native-safe/camera';
import { Button } from '@/shared/ui/basics/Button';
import { Disparador } from '@/shared/ui/camera/Disparador';
import { GuiaCara } from '@/shared/ui/camera/GuiaCara';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { VistaCamara } from '@/shared/ui/camera/VistaCamara';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { maxActionWidth } from '@/shared/ui/theme/breakpoints';
import { signal, space, tone } from '@/shared/ui/theme/tokens';

import { BannerVerificacion } from '../components/BannerVerificacion';
import { BarraEscaner } from '../components/BarraEscaner';
import { useCapturaFacial, type Verificador } from '../hooks/useCapturaFacial';

/**
 * What a caller gives: the comparison and its outcome handler come from Verificador, and the two
 * fields here serve the display and the way out.
 */
interface VerificationCameraProps extends Verificador {
  studentName: string;
  onCancel: () => void;
}

/** Photographs the person in front of the instructor and says how well they match the student's reference photo. */
export function VerificationCamera({
  studentName,
  verifyFace,
  onVerified,
  onCancel,
}: VerificationCameraProps) {
  const permiso = useCameraAccess();
  const { bottom } = useSafeAreaInsets();
  // Shared with the hook, which gets the same ref that VistaCamara fills. It is null until the
  // preview is mounted, and so during the whole permission message.
  const camara = useRef<Camera>(null);
  // Set by the preview through onLente. The shutter stays disabled until it is true, so no capture
  // can be started from here before there is a lens.
  const [hayLente, setHayLente] = useState(false);
  const { capturando, resultado, capturar, reintentar } = useCapturaFacial(camara, {
    verifyFace,
    onVerified,
  });

  // This return has to stay below every hook call: access can be granted while the screen is open,
  // and React needs the same hooks in the same order on both renders.
  if (!permiso.granted) {
    return (
      <View style={styles.pantalla}>
        <Mensaje
          icon="camera-off"
          title="Se necesita acceso a la camara para verificar la identidad del alumno"
        >
          <View style={styles.botones}>
            <Button size="lg" onPress={() => void permiso.askOrOpenSettings()}>
              Permitir camara
            </Button>
            <Button size="lg" variant="ghost" onPress={onCancel}>
              Cancelar
            </Button>
          </View>
        </Mensaje>
      </View>
    );
  }
  // A match shows the banner without buttons, so from there the footer offers no step of its own.
  // The key of SegundoToque turns from "true" to "false" when a result arrives and back on a
  // retry, which mounts a new one each time the shutter and the result buttons swap places.
  return (
    <View style={styles.pantalla}>
      <BarraEscaner titulo={studentName} onVolver={onCancel} />
      <View style={styles.visor}>
        <VistaCamara ref={camara} onLente={setHayLente} smallPhotos />
        <GuiaCara width={200} height={260} />
      </View>
      <View style={[styles.pie, { marginBottom: bottom }]}>
        {resultado ? <BannerVerificacion resultado={resultado} /> : null}
        {resultado && !resultado.match ? (
          <View style={styles.fila}>
            <Button variant="outline" style={styles.boton} onPress={reintentar}>
              Reintentar
            </Button>
            <Button accent={signal.fair} style={styles.boton} onPress={() => onVerified(resultado)}>
              Aceptar igualmente
            </Button>
          </View>
        ) : null}
        {resultado ? null : (
          <View style={styles.centro}>
            <Disparador loading={capturando} disabled={!hayLente} onPress={() => void capturar()} />
          </View>
        )}
        <SegundoToque key={String(resultado === null)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pantalla: { flex: 1, backgroundColor: tone.white },
  botones: { gap: space.s },
  visor: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#000',
  },
  // As high as a result with its buttons, so that the preview does not jump.
  pie: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: maxActionWidth,
    minHeight: 140,
    gap: space.m,
    padding: space.l,
  },
  centro: { alignItems: 'center' },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  boton: { flexGrow: 1, minHeight: 48, paddingHorizontal: space.m },
});
