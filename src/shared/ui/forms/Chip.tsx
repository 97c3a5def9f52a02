import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { radius, slate, space, tone, touchTarget } from '../theme/tokens';
import { useApagado } from './Quieto';

interface ChipProps {
  children: string;
  selected: boolean;
  onPress: () => void;
  /** Spoken in place of its text. */
  label?: string;
  /** What choosing it means, for a screen reader. */
  hint?: string;
  /** Its fill while it is selected, when that is not the area's accent. */
  accent?: string;
  /** Several of its row can be chosen at once. */
  multiple?: boolean;
  /** A frame and a tick in place of the fill: for a wide one, which filled would pass for a button. */
  quiet?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One of many values, of which one is chosen: an hour, a length. For two to four there is `Pastillas`. */
export function Chip({
  children,
  selected,
  onPress,
  label,
  hint,
  accent,
  multiple = false,
  quiet,
  disabled,
  style,
}: ChipProps) {
  const fill = useAccent(accent);
  const off = useApagado(disabled);
  return (
    <Pressable
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-checked={selected}
      disabled={off}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        pressed && styles.pressed,
        quiet && styles.quiet,
        selected && (quiet ? { borderColor: fill } : { backgroundColor: fill }),
        off && styles.off,
        style,
      ]}
    >
      {quiet ? (
        <Icono name={selected ? 'check-circle' : 'circle'} size={18} color={selected ? fill : slate[400]} />
      ) : null}
      <Text
        strong={selected || !quiet}
        figures
        style={styles.text}
        tone={selected && !quiet ? 'white' : 'ink'}
        maxFontSizeMultiplier={1.2}
      >
        {children}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: touchTarget,
    minHeight: touchTarget,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
    backgroundColor: slate[100],
  },
  quiet: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    gap: space.m,
    paddingVertical: space.xs,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  off: { opacity: 0.5 },
  text: { flexShrink: 1 },
  pressed: { backgroundColor: tone.navySoft },
});
