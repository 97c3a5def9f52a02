import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { slate, space, tone } from '../theme/tokens';

interface FilaDisparoProps {
  /** The lesser control, on the left. */
  icon: NombreIcono;
  label: string;
  onPress: () => void;
  /** The main control, in the middle of the row. */
  children: ReactNode;
}

/** The row below a camera: what matters in the middle, another way on the left. */
export function FilaDisparo({ icon, label, onPress, children }: FilaDisparoProps) {
  return (
    <View style={styles.fila}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress}
        style={({ pressed }) => [styles.lado, styles.redondo, pressed && styles.pulsado]}
      >
        <Icono name={icon} size={24} color={tone.muted} />
      </Pressable>
      {children}
      <View style={styles.lado} />
    </View>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 420,
    paddingHorizontal: space.l,
  },
  lado: { width: 52, height: 52 },
  redondo: { alignItems: 'center', justifyContent: 'center', borderRadius: 26, backgroundColor: slate[100] },
  pulsado: { backgroundColor: slate[200] },
});
