/*
 * Draws the rounded outline that chips share and takes their taps. The outer `Pressable` is the
 * touch area, and the view inside it is the visible pill, which changes its look when marked or
 * pressed.
 */
import type { ReactNode } from 'react';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { colors } from '@/shared/edition/colors';
import { radius, slate, space, tone, touchTarget } from '@/shared/ui/theme/tokens';

/**
 * `style` and `children` are taken out because the component sets both itself. The other press
 * props pass through after the default role, so a caller can replace that role.
 */
interface PildoraProps extends Omit<PressableProps, 'style' | 'children'> {
  marcada?: boolean;
  children: ReactNode;
}

/** The outline of every chip. It is drawn lower than the area that a finger can hit. */
export const Pildora = ({ marcada = false, children, ...props }: PildoraProps) => (
  <Pressable accessibilityRole="button" {...props} style={styles.toque}>
    {({ pressed }) => (
      <View style={[styles.pildora, marcada && styles.marcada, pressed && styles.pulsada]}>{children}</View>
    )}
  </Pressable>
);

/**
 * The pill is centred in the taller touch area. `pulsada` is applied after `marcada`, so its
 * background wins during a press while the marked border stays.
 */
const styles = StyleSheet.create({
  toque: { justifyContent: 'center', minHeight: touchTarget, maxWidth: '100%' },
  pildora: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 36,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: slate[300],
    borderRadius: radius.l,
    backgroundColor: tone.white,
  },
  marcada: { borderColor: colors.primary, backgroundColor: slate[50] },
  pulsada: { backgroundColor: slate[200] },
});
