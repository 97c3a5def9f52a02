import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

interface LineaIconoProps {
  icon: NombreIcono;
  /** The line is left out when there is none. */
  text: string | null;
  style?: StyleProp<ViewStyle>;
}

/** One small line of a list's card, behind its icon. */
export const LineaIcono = ({ icon, text, style }: LineaIconoProps) =>
  text ? (
    <View style={[styles.line, style]}>
      <Icono name={icon} size={14} color={slate[500]} />
      <Text variant="caption" tone="muted" numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flexShrink: 1 },
});
