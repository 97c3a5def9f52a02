import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { space, tone } from '../theme/tokens';
import { pistaPastillas } from './pistaPastillas';
import { useApagado } from './Quieto';

interface Extras {
  /** Its width, where that of the others is 1. */
  flex?: number;
  /** After its word. */
  icon?: NombreIcono;
  hint?: string;
}

interface PastillasProps<Valor extends string> {
  /** What is chosen here, in words: for a screen reader. */
  label: string;
  /** Each value with the word that stands for it, in order. */
  options: readonly (readonly [Valor, string, Extras?])[];
  /** None of them is marked when it is another value, or none. */
  value: string | undefined;
  onChange: (value: Valor) => void;
  /** They swap what is shown below them, and a screen reader calls them tabs. */
  tabs?: boolean;
  /** A white track with words in the accent: on a grey screen. */
  white?: boolean;
  disabled?: boolean;
}

/** Two to four values side by side, one of which is marked. */
export function Pastillas<Valor extends string>({
  label,
  options,
  value,
  onChange,
  tabs = false,
  white = false,
  disabled,
}: PastillasProps<Valor>) {
  const accent = useAccent();
  const off = useApagado(disabled);
  return (
    <View
      style={[pistaPastillas.fila, white && styles.white, off && styles.off]}
      accessibilityRole={tabs ? 'tablist' : 'radiogroup'}
      aria-label={label}
    >
      {options.map(([uno, palabra, { flex = 1, icon, hint } = {}]) => (
        <Pressable
          key={uno}
          accessibilityRole={tabs ? 'tab' : 'radio'}
          {...(tabs ? { 'aria-selected': uno === value } : { 'aria-checked': uno === value })}
          accessibilityHint={hint}
          disabled={off}
          onPress={() => onChange(uno)}
          style={[
            pistaPastillas.pastilla,
            { flex },
            icon && styles.withIcon,
            uno === value && { backgroundColor: accent },
          ]}
        >
          <Text
            strong
            variant="caption"
            tone={uno === value ? 'white' : white ? 'accent' : 'muted'}
            maxFontSizeMultiplier={1.2}
          >
            {palabra}
          </Text>
          {icon ? <Icono name={icon} size={14} color={uno === value ? tone.white : accent} /> : null}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: tone.white },
  off: { opacity: 0.5 },
  withIcon: { flexDirection: 'row', gap: space.xs },
});
