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
  children: string;
}

/** A word or two about the state of what it stands beside. */
export const Insignia = ({ icon, iconSize = 14, color, background, children }: InsigniaProps) => (
  <View style={[styles.badge, { backgroundColor: background }]}>
    {icon ? <Icono name={icon} size={iconSize} color={color} /> : null}
    <Text variant="caption" strong style={{ color }}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.m,
  },
});
