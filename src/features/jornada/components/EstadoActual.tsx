/*
 * Shows whether somebody is clocked in, as a coloured dot beside a text, under the person's name
 * if there is one. It keeps no state: all of it follows from the props.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space } from '@/shared/ui/theme/tokens';

interface EstadoActualProps {
  nombre?: string;
  dentro: boolean;
  /**
   * Printed as it comes, so the caller formats it. Null while inside gives a bare "Dentro"; when
   * outside it is ignored.
   */
  desde: string | null;
}

export function EstadoActual({ nombre, dentro, desde }: EstadoActualProps) {
  const textoDentro = desde ? `Dentro desde ${desde}` : 'Dentro';
  // The live region holds the state but not the name, so a screen reader on Android announces a
  // change without repeating who it is.
  return (
    <View style={styles.marco}>
      {nombre ? <Text tone="muted">{nombre}</Text> : null}
      <View style={styles.estado} accessibilityLiveRegion="polite">
        <View style={[styles.punto, { backgroundColor: dentro ? signal.good : slate[300] }]} />
        <Text variant="title" figures style={styles.texto}>
          {dentro ? textoDentro : 'Fuera'}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  marco: { alignItems: 'center', gap: space.xs, paddingVertical: space.s },
  estado: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  punto: { width: 14, height: 14, borderRadius: 7 },
  texto: { flexShrink: 1 },
});
