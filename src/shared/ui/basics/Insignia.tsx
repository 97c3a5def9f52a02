import { type ColorValue, StyleSheet, View } from 'react-native';

import { radius, space } from '../theme/tokens';
import { Icono, type NombreIcono } from './Icono';
import { Text } from './Text';

interface InsigniaProps {
  icon?: NombreIcono;
  iconSize?: number;
  color: ColorValue;
  /** Behind it. */
  background: ColorValue;
  /** Smaller, and cut to one line: inside a row of a list. */
  small?: boolean;
  children: string;
}

/** A word or two about the state of what it stands beside. */
export const Insignia = ({
  icon,
  small = false,
  iconSize = small ? 12 : 14,
  color,
  background,
  children,
}: InsigniaProps) => (
  <View style={[styles.badge, small && styles.small, { backgroundColor: background }]}>
    {icon ? <Icono name={icon} size={iconSize} color={color} /> : null}
    <Text
      variant="caption"
      strong
      numberOfLines={small ? 1 : undefined}
      style={[styles.text, small && styles.smallText, { color }]}
    >
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    maxWidth: '100%',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.m,
  },
  text: { flexShrink: 1 },
  small: { paddingHorizontal: 6, paddingVertical: 1 },
  smallText: { fontSize: 12 },
});
