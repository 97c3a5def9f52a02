import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { slate, space } from '@/shared/ui/theme/tokens';

interface FilaConDiscoProps {
  /** What the disc holds, and its colour. */
  sign: ReactNode;
  background: string;
  /** The whole card, spoken, and what a tap does. */
  label?: string;
  hint?: string;
  disabled?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/** A card that leads somewhere: a disc, some lines and a chevron. */
export const FilaConDisco = ({ sign, background, children, ...press }: FilaConDiscoProps) => (
  <CardPulsable {...press} style={styles.row}>
    <View aria-hidden style={[styles.disc, { backgroundColor: background }]}>
      {sign}
    </View>
    <View style={styles.lines}>{children}</View>
    <Icono name="chevron-right" color={slate[300]} />
  </CardPulsable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  disc: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 22 },
  lines: { flex: 1, gap: 2 },
});
