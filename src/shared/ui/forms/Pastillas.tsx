import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { radius, slate, space, touchTarget } from '../theme/tokens';

interface PastillasProps<Valor extends string> {
  /** What is chosen here, in words: for a screen reader. */
  label: string;
  /** Each value with the word that stands for it, in order. */
  options: readonly (readonly [Valor, string])[];
  /** None of them is marked when it is another value, or none. */
  value: string | undefined;
  onChange: (value: Valor) => void;
  /** They swap what is shown below them, and a screen reader calls them tabs. */
  tabs?: boolean;
}

/** Two to four values side by side, one of which is marked. */
export function Pastillas<Valor extends string>({
  label,
  options,
  value,
  onChange,
  tabs = false,
}: PastillasProps<Valor>) {
  const accent = useAccent();
  return (
    <View style={styles.fila} accessibilityRole={tabs ? 'tablist' : 'radiogroup'} aria-label={label}>
      {options.map(([uno, palabra]) => (
        <Pressable
          key={uno}
          accessibilityRole={tabs ? 'tab' : 'radio'}
          {...(tabs ? { 'aria-selected': uno === value } : { 'aria-checked': uno === value })}
          onPress={() => onChange(uno)}
          style={[styles.pastilla, uno === value && { backgroundColor: accent }]}
        >
          <Text strong variant="caption" tone={uno === value ? 'white' : 'muted'}>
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
});
