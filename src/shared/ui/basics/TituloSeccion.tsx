import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { slate, space } from '../theme/tokens';
import { Icono, type NombreIcono } from './Icono';
import { Text, type Words } from './Text';

interface TituloSeccionProps {
  children: Words;
  icon?: NombreIcono;
  /** At the right end: a count, a small button. */
  right?: ReactNode;
  /** Small, grey and in capitals: over a card that has a title of its own. */
  capitals?: boolean;
  style?: StyleProp<ViewStyle>;
}

const TITLE = { variant: 'headline' } as const;
const CAPITALS = { variant: 'caption', tone: 'muted', strong: true } as const;

/** Names the group of rows or cards below it. */
export const TituloSeccion = ({ children, icon, right, capitals = false, style }: TituloSeccionProps) => (
  <View style={[styles.row, icon && styles.close, style]}>
    {icon ? <Icono name={icon} size={18} color={slate[600]} /> : null}
    <Text
      {...(capitals ? CAPITALS : TITLE)}
      accessibilityRole="header"
      style={[styles.title, capitals && styles.capitals]}
    >
      {children}
    </Text>
    {right}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  close: { gap: space.s },
  title: { flex: 1 },
  capitals: { textTransform: 'uppercase', letterSpacing: 0.4 },
});
