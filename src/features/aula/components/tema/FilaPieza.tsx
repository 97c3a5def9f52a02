/*
 * Draws one step of a topic as a pressable row with a state circle, an icon, a name and a line of
 * description. What the step is, whether it can be opened and what opens are all decided by the
 * parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space } from '@/shared/ui/tokens';

import { AZUL_AULA } from '../../colores';
import { EstadoCirculo } from '../curso/EstadoCirculo';

interface FilaPiezaProps {
  /**
   * Changes the circle and the spoken label, as in "Test, hecho", but does not block the press: a
   * finished step can be opened again unless `disabled` is set too.
   */
  hecha: boolean;
  icon: NombreIcono;
  label: string;
  /**
   * Visible text only; the row's spoken label is made from `label` and `hecha`.
   */
  desc: string;
  /**
   * Stops the press and fades the row to half opacity, whether or not the step is done.
   */
  disabled: boolean;
  onPress: () => void;
}

/** A step of a topic that opens a screen of its own. */
export function FilaPieza({ hecha, icon, label, desc, disabled, onPress }: FilaPiezaProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={hecha ? `${label}, hecho` : label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.off]}
    >
      <EstadoCirculo hecho={hecha} />
      <Icono name={icon} size={22} color={AZUL_AULA} />
      <View style={styles.texts}>
        <Text strong>{label}</Text>
        <Text variant="caption" tone="muted">
          {desc}
        </Text>
      </View>
      <Icono name="chevron-right" color={slate[400]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  pressed: { backgroundColor: slate[100] },
  off: { opacity: 0.5 },
  texts: { flex: 1 },
});
