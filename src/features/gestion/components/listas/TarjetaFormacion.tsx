/*
 * Lays out the card shared by courses and enrolments: a title row, the caller's own lines, and a
 * footer under a thin rule. The caller supplies the content and the badge colours, and this
 * component fixes the order and spacing. The whole card is one press target that calls `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

import { LineaIcono } from '../LineaIcono';

interface TarjetaFormacionProps {
  /**
   * Kept to one line; a long title is cut so that the badge still fits.
   */
  title: string;
  /** The colour of a dot before the title. */
  dot?: string | null;
  /**
   * Null or empty leaves the badge out, and `colores` then goes unused.
   */
  estado: string | null;
  colores: { color: string; background: string };
  /** The figures at its foot, before the centre. */
  footer: ReactNode;
  /**
   * Shown beside a pin at the right end of the footer.
   */
  centro: string | null;
  onPress: () => void;
  /**
   * The lines between the title row and the footer, spaced by the card's own gap.
   */
  children: ReactNode;
}

/** The card of a course or an enrolment. */
export const TarjetaFormacion = ({
  title,
  dot,
  estado,
  colores,
  footer,
  centro,
  onPress,
  children,
}: TarjetaFormacionProps) => (
  <CardPulsable onPress={onPress} style={styles.card}>
    <View style={styles.top}>
      {dot ? <View style={[styles.dot, { backgroundColor: dot }]} /> : null}
      <Text strong numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {estado ? <Insignia {...colores}>{estado}</Insignia> : null}
    </View>
    {children}
    <View style={styles.footer}>
      {footer}
      <LineaIcono icon="map-pin" text={centro} style={styles.centre} />
    </View>
  </CardPulsable>
);

/**
 * `title` takes the free width, which pushes the badge to the right edge. `centre` does the same
 * in the footer and aligns its content to the end, so the figures stay on the left and the centre
 * on the right.
 */
const styles = StyleSheet.create({
  card: { gap: space.xs },
  top: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginBottom: space.xs },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { flex: 1 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginTop: space.s,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[200],
  },
  centre: { flex: 1, justifyContent: 'flex-end', gap: space.xs },
});
