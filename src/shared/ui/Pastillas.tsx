import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { accent, radius, slate, space, touchTarget } from './tokens';

interface PastillasProps<Valor extends string> {
  /** What is chosen here, in words: for a screen reader. */
  label: string;
  /** Each value with the word that stands for it, in order. */
  opciones: readonly (readonly [Valor, string])[];
  /** None of them is marked when it is another value, or none. */
  valor: string | undefined;
  onElegir: (valor: Valor) => void;
}

/** Two to four values side by side, one of which is marked. */
export function Pastillas<Valor extends string>({ label, opciones, valor, onElegir }: PastillasProps<Valor>) {
  return (
    <View style={styles.fila} accessibilityRole="radiogroup" aria-label={label}>
      {opciones.map(([uno, palabra]) => (
        <Pressable
          key={uno}
          accessibilityRole="radio"
          aria-checked={uno === valor}
          onPress={() => onElegir(uno)}
          style={[styles.pastilla, uno === valor && styles.marcada]}
        >
          <Text strong variant="caption" tone={uno === valor ? 'white' : 'muted'}>
            {palabra}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    gap: space.xs,
    padding: 2,
    borderRadius: radius.m,
    backgroundColor: slate[100],
  },
  pastilla: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchTarget,
    borderRadius: radius.s,
  },
  marcada: { backgroundColor: accent },
});
