import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { slate, space, tone } from '@/shared/ui/tokens';

interface FilaDisparoProps {
  onCancel: () => void;
  /** The main control, in the middle of the row. */
  children: ReactNode;
}

/** The row below a camera: the way out on the left, what matters in the middle. */
export function FilaDisparo({ onCancel, children }: FilaDisparoProps) {
  return (
    <View style={styles.fila}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Cancelar"
        onPress={onCancel}
        style={({ pressed }) => [styles.lado, styles.redondo, pressed && styles.pulsado]}
      >
        <Icono name="x" size={24} color={tone.muted} />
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
