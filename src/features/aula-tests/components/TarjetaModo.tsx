/*
 * Draws a pressable card with an icon in a circle, a title, a line of text and a chevron. The
 * whole card is one button, and what a press does is left to the caller.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space, tone } from '@/shared/ui/tokens';

interface TarjetaModoProps {
  icon: NombreIcono;
  titulo: string;
  /**
   * Also read aloud after the title, as in "Test de fallos. Las preguntas que TÚ has fallado".
   */
  texto: string;
  onPress: () => void;
  /**
   * Applied last, so it wins over the card's own styles; a background set here would also cover
   * the pressed colour.
   */
  style?: StyleProp<ViewStyle>;
}

/** One way to practise. */
export const TarjetaModo = ({ icon, titulo, texto, onPress, style }: TarjetaModoProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${titulo}. ${texto}`}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed, style]}
  >
    <View style={styles.circle}>
      <Icono name={icon} color={tone.navy} />
    </View>
    <View style={styles.texts}>
      <Text strong>{titulo}</Text>
      <Text variant="caption" tone="muted">
        {texto}
      </Text>
    </View>
    <Icono name="chevron-right" color={slate[400]} />
  </Pressable>
);

/**
 * The radius of 22 is half of 44, which makes the circle round. `flex: 1` on the texts pushes the
 * chevron to the right edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 76,
    padding: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
    backgroundColor: tone.white,
  },
  pressed: { backgroundColor: slate[100] },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: tone.navySoft,
  },
  texts: { flex: 1, gap: 2 },
});
