import type { ReactElement, ReactNode, Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Camera } from '@/shared/native-safe/camera';
import { Text } from '@/shared/ui/basics/Text';
import { VistaCamara, type VistaCamaraProps } from '@/shared/ui/camera/VistaCamara';
import { space } from '@/shared/ui/theme/tokens';

interface VisorCamaraProps extends Pick<VistaCamaraProps, 'onLente' | 'onFailure' | 'smallPhotos'> {
  ref: Ref<Camera>;
  /** Width of the frame, as a share of the window. */
  ancho: number;
  /** Height of the frame, as a share of its width. */
  proporcion: number;
  /** Stands above the frame. */
  cabecera?: ReactNode;
  /** Drawn in the frame in place of its four corners. */
  marco?: ReactElement;
  /** What to aim at, in words; below the frame. */
  texto?: string;
  /** What else stands below the frame. */
  children?: ReactNode;
}

const ESQUINAS = [
  { top: 0, left: 0, borderTopWidth: 4, borderLeftWidth: 4 },
  { top: 0, right: 0, borderTopWidth: 4, borderRightWidth: 4 },
  { bottom: 0, left: 0, borderBottomWidth: 4, borderLeftWidth: 4 },
  { bottom: 0, right: 0, borderBottomWidth: 4, borderRightWidth: 4 },
];

/** The back camera under a dimmed layer with a clear frame to aim with. The frame is a guide: photos show it all. */
export function VisorCamara({
  ref,
  ancho,
  proporcion,
  cabecera,
  marco,
  texto,
  children,
  ...preview
}: VisorCamaraProps) {
  const ventana = useWindowDimensions();
  // On a lying tablet the frame must leave room for what stands above and below it.
  const width = Math.round(Math.min(ventana.width * ancho, (ventana.height * 0.5) / proporcion));
  return (
    <View style={styles.visor}>
      <VistaCamara ref={ref} {...preview} />
      <View style={styles.velo}>{cabecera}</View>
      <View style={styles.fila}>
        <View style={styles.velo} />
        <View style={{ width, height: Math.round(width * proporcion) }}>
          {marco ?? ESQUINAS.map((esquina, i) => <View key={i} style={[styles.esquina, esquina]} />)}
        </View>
        <View style={styles.velo} />
      </View>
      <View style={[styles.velo, styles.pie]}>
        {texto ? (
          <Text strong tone="white" style={styles.texto}>
            {texto}
          </Text>
        ) : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  visor: { flex: 1, backgroundColor: '#000' },
  velo: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.55)' },
  fila: { flexDirection: 'row' },
  esquina: { position: 'absolute', width: 32, height: 32, borderColor: '#fff' },
  pie: { alignItems: 'center', padding: space.l },
  texto: { textAlign: 'center' },
});
