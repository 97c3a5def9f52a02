/*
 * Draws a radio option with a title, a detail and a mark that tells whether it is chosen. It holds
 * no selection itself: the caller passes `elegida` and answers `onPress`.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { accent, radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface OpcionProps {
  titulo: string;
  detalle: string;
  /** Above the texts. */
  icon?: NombreIcono;
  elegida: boolean;
  onPress: () => void;
  /**
   * Applied after the base style but before the pressed and chosen ones, so the border and
   * background of a chosen option win over the caller's.
   */
  style?: StyleProp<ViewStyle>;
}

/** A course or a modality to choose. */
export const Opcion = ({ titulo, detalle, icon, elegida, onPress, style }: OpcionProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={elegida}
    onPress={onPress}
    style={({ pressed }) => [styles.opcion, style, pressed && styles.pulsada, elegida && styles.elegida]}
  >
    <View style={styles.textos}>
      {icon ? <Icono name={icon} size={24} color={elegida ? accent : tone.muted} /> : null}
      <Text variant="headline" numberOfLines={2}>
        {titulo}
      </Text>
      <Text variant="caption" tone="muted" figures>
        {detalle}
      </Text>
    </View>
    <View style={icon ? styles.esquina : styles.marca}>
      <Icono name={elegida ? 'check-circle' : 'circle'} size={22} color={elegida ? accent : slate[300]} />
    </View>
  </Pressable>
);

/**
 * The border is 2 wide in both states and only changes colour, so choosing does not shift the
 * layout. With an icon the mark sits in the corner, out of the flow; without one it takes its own
 * place beside the texts.
 */
const styles = StyleSheet.create({
  opcion: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.m,
    borderWidth: 2,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  pulsada: { backgroundColor: slate[100] },
  elegida: { borderColor: accent, backgroundColor: tone.navySoft },
  textos: { flex: 1, gap: space.xs },
  esquina: { position: 'absolute', top: space.m, right: space.m },
  marca: { alignSelf: 'center' },
});
