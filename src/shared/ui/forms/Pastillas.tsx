import { Pressable, View } from 'react-native';

import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { pistaPastillas } from './pistaPastillas';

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
    <View style={pistaPastillas.fila} accessibilityRole={tabs ? 'tablist' : 'radiogroup'} aria-label={label}>
      {options.map(([uno, palabra]) => (
        <Pressable
          key={uno}
          accessibilityRole={tabs ? 'tab' : 'radio'}
          {...(tabs ? { 'aria-selected': uno === value } : { 'aria-checked': uno === value })}
          onPress={() => onChange(uno)}
          style={[pistaPastillas.pastilla, uno === value && { backgroundColor: accent }]}
        >
          <Text strong variant="caption" tone={uno === value ? 'white' : 'muted'}>
            {palabra}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}
