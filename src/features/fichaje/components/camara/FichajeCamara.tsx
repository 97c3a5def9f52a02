import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLastPresent } from '@/shared/hooks/useLastPresent';
import type { Camera } from '@/shared/native-safe/camera';
import { Button } from '@/shared/ui/basics/Button';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { GuiaCara } from '@/shared/ui/camera/GuiaCara';
import { useCameraAccess } from '@/shared/ui/camera/useCameraAccess';
import { VistaCamara } from '@/shared/ui/camera/VistaCamara';
import { slate, space } from '@/shared/ui/theme/tokens';

import { type Reconocedor, useReconocimiento } from '../../hooks/useReconocimiento';
import { contarPoolFacial, debeSugerirFirma } from '../../rules/camara';
import { DesambiguacionModal } from './DesambiguacionModal';
import { EstadoReconocimiento } from './EstadoReconocimiento';

/** Room at the bottom for the screen's button. */
const PIE = 88;

interface FichajeCamaraProps extends Reconocedor {
  /** The label of the screen's button for signing, which the camera quotes when it recognises nobody. */
  textoBotonFallback?: string;
  onSugerenciaFirmaChange?: (sugerir: boolean) => void;
  /** Drawn over the preview, also while the camera is not allowed. */
  children?: ReactNode;
}

/** The front camera of both clocks. It says who stands before it, and sends nothing. */
export function FichajeCamara({
  textoBotonFallback = 'No aparezco / Firmar',
  onSugerenciaFirmaChange,
  children,
  ...reconocedor
}: FichajeCamaraProps) {
  const { bottom } = useSafeAreaInsets();
  const permiso = useCameraAccess();
  const camara = useRef<Camera>(null);
  const { estado, candidatos, elegir } = useReconocimiento(camara, {
    ...reconocedor,
    activo: reconocedor.activo && permiso.granted === true,
  });
  const enPantalla = useLastPresent(candidatos);
  const hayCaras = contarPoolFacial(reconocedor.alumnos, reconocedor.getEmbedding) > 0;

  const pedirPermiso = useEffectEvent(() => permiso.canAsk && permiso.ask().catch(() => false));
  useEffect(() => {
    if (permiso.granted === false) void pedirPermiso();
  }, [permiso.granted]);

  const sugerir = debeSugerirFirma(estado);
  const avisar = useEffectEvent((valor: boolean) => onSugerenciaFirmaChange?.(valor));
  useEffect(() => avisar(sugerir), [sugerir]);

  return (
    <View style={styles.pantalla}>
      {permiso.granted ? (
        <View style={styles.centro}>
          <VistaCamara ref={camara} lens="front" smallPhotos />
          {hayCaras && estado.fase === 'buscando' ? <GuiaCara width={230} height={310} /> : null}
          <View style={[styles.estado, { bottom: bottom + PIE }]}>
            <EstadoReconocimiento estado={estado} hayCaras={hayCaras} textoBoton={textoBotonFallback} />
          </View>
        </View>
      ) : null}
      {permiso.granted === false ? (
        <View style={[styles.centro, styles.permiso]}>
          <Icono name="camera-off" size={32} color={slate[300]} />
          <Text variant="headline" tone="white" style={styles.texto}>
            Se necesita la cámara para el reconocimiento facial
          </Text>
          <Button size="lg" variant="secondary" onPress={() => void permiso.askOrOpenSettings()}>
            Permitir cámara
          </Button>
        </View>
      ) : null}
      {children}
      <DesambiguacionModal
        visible={candidatos !== null}
        candidatos={enPantalla ?? []}
        onSelect={elegir}
        onCancel={() => elegir(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pantalla: { flex: 1, overflow: 'hidden', backgroundColor: slate[900] },
  centro: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  estado: { position: 'absolute', left: space.l, right: space.l, alignItems: 'center' },
  permiso: { gap: space.l, padding: space.xxl },
  texto: { textAlign: 'center' },
});
