import { Pressable, StyleSheet, type ViewProps } from 'react-native';

import { Card } from './Card';

interface CardPulsableProps extends Pick<ViewProps, 'style' | 'children'> {
  /** The whole card, spoken; its texts when left out. */
  label?: string;
  /** What a tap does, for a screen reader. */
  hint?: string;
  disabled?: boolean;
  onPress?: () => void;
}

/** A `Card` that dims while it is pressed: a row of a list. */
export const CardPulsable = ({ label, hint, disabled, onPress, ...card }: CardPulsableProps) => (
  <Pressable
    accessibilityRole={onPress ? 'button' : undefined}
    accessibilityLabel={label}
    accessibilityHint={hint}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <Card {...card} />
  </Pressable>
);

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
