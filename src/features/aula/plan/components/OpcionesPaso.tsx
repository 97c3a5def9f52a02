/*
 * Shows the options of one question as a column of chips and reports the code of the one tapped.
 * It keeps no choice of its own, so the highlight changes only when the parent passes a new
 * `resaltada`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { radius, slate, space, touchTarget } from '@/shared/ui/theme/tokens';

import type { OpcionPlan } from '../rules/opciones';

interface OpcionesPasoProps {
  opciones: OpcionPlan[];
  /**
   * Null when nothing is to be highlighted, as after going back to a step that was already
   * answered.
   */
  resaltada: string | null;
  /**
   * Brings the chips closer together and lowers their minimum height, for short screens.
   */
  compactas: boolean;
  onElegir: (code: string) => void;
}

export const OpcionesPaso = ({ opciones, resaltada, compactas, onElegir }: OpcionesPasoProps) => (
  <View style={[styles.list, compactas && styles.tight]}>
    {opciones.map(({ code, label }) => {
      const elegida = code === resaltada;
      // Later styles win, so a chosen chip stays blue even while it is pressed, which its white
      // label needs to stay readable.
      return (
        <Pressable
          key={code}
          accessibilityRole="button"
          aria-selected={elegida}
          onPress={() => onElegir(code)}
          style={({ pressed }) => [
            styles.chip,
            compactas && styles.low,
            pressed && styles.pressed,
            elegida && styles.chosen,
          ]}
        >
          <Text strong tone={elegida ? 'white' : 'ink'} style={styles.centred}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * `low` replaces the minimum of 52 with the shared touch target.
 */
const styles = StyleSheet.create({
  list: { gap: space.m },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.l,
    backgroundColor: slate[100],
  },
  tight: { gap: space.s },
  low: { minHeight: touchTarget },
  pressed: { backgroundColor: slate[200] },
  chosen: { backgroundColor: KovriColors.blue },
  centred: { textAlign: 'center' },
});
