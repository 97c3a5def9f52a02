import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { slate, space } from '../theme/tokens';
import { Icono, type NombreIcono } from './Icono';
import { Text, type TextProps } from './Text';

interface FilaDatoProps {
  label: string;
  /** A text, or anything else (a badge). The row is left out when there is none; 0 is one. */
  value: ReactNode;
  icon?: NombreIcono;
  iconColor?: string;
  /** Of the value. */
  tone?: TextProps['tone'];
  /** The value that matters among its neighbours: a total. */
  strong?: boolean;
  /** The value stands below its label: for notes and addresses. */
  stacked?: boolean;
  /** A hairline above it: for every row of a group but the first. */
  divider?: boolean;
}

/** A label with its value at the right. A value that finds no room beside it goes to the next line. */
export function FilaDato({ label, value, icon, iconColor, tone, strong, stacked, divider }: FilaDatoProps) {
  if (value === null || value === undefined || value === '' || value === false) return null;
  return (
    <View style={[styles.row, stacked && styles.stacked, divider && styles.divider]}>
      <View style={styles.label}>
        {icon ? <Icono name={icon} size={16} color={iconColor ?? slate[500]} /> : null}
        <Text variant={stacked ? 'caption' : 'body'} tone="muted" style={styles.text}>
          {label}
        </Text>
      </View>
      {typeof value === 'object' ? (
        value
      ) : (
        <Text figures strong={strong} tone={tone} style={styles.text}>
          {value}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.l,
    paddingVertical: space.s,
  },
  stacked: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
  divider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  label: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  text: { flexShrink: 1 },
});
