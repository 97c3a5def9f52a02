/*
 * Draws one month's hours as a card of concept rows, some of which unfold into detail lines.
 * desgloseHorasMes splits the concepts in two groups: the computables go through Concepto, and the
 * rest become plain grey rows marked as not counting. The caller holds which rows are unfolded: a
 * press sends the slug up through onToggle, and the change comes back in abiertos.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { fmtHoras } from '@/features/agenda';
import { desgloseHorasMes } from '@/shared/format/horasMes';
import { enTabla } from '@/shared/format/tabla';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { mesLabel } from '../../rules/meses';
import type { HorasMesProfesor } from '../../services/horas';

/**
 * Used both as the icon's size and in the indent of the detail lines, so the two change together.
 */
const CHEVRON = 18;

interface ConceptosMesProps {
  horas: HorasMesProfesor;
  mes: string;
  /** The slugs of the concepts that are unfolded. */
  abiertos: string[];
  /**
   * The caller must add the slug to abiertos or take it out; otherwise a press changes nothing
   * here.
   */
  onToggle: (slug: string) => void;
}

/** The month's hours by concept: first those that count, each with the lines that make it up. */
export function ConceptosMes({ horas, mes, abiertos, onToggle }: ConceptosMesProps) {
  // Checked before the split, so a month without concepts shows a message instead of an empty
  // card.
  if (horas.conceptos.length === 0)
    return <Vacio icon="calendar" title={`Sin actividad en ${mesLabel(mes).toLowerCase()}.`} />;

  // The two groups share one run of dividers. After two computables, the first grey row has 2 + 0
  // > 0 and gets a line above it; with none, 0 + 0 leaves the card's first row without one.
  const { computables, noComputa } = desgloseHorasMes(horas);
  return (
    <Card padding="none">
      {computables.map((concepto, i) => (
        <View key={i} style={i > 0 && styles.divider}>
          <Concepto
            concepto={concepto}
            lineas={enTabla(horas.detalle ?? {}, concepto.slug) ?? []}
            abierto={abiertos.includes(concepto.slug)}
            onToggle={() => onToggle(concepto.slug)}
          />
        </View>
      ))}
      {noComputa.map((concepto, i) => (
        <View key={i} style={[styles.row, computables.length + i > 0 && styles.divider]}>
          <Text style={[styles.label, styles.grey]}>{concepto.label}</Text>
          <Text figures style={styles.grey}>{`${fmtHoras(concepto.horas)} · no computa`}</Text>
        </View>
      ))}
    </Card>
  );
}

/**
 * lineas is always an array: the parent passes [] when detalle is missing or has nothing under the
 * slug.
 */
interface ConceptoProps {
  concepto: HorasMesProfesor['conceptos'][number];
  lineas: { label: string; horas: number }[];
  abierto: boolean;
  onToggle: () => void;
}

function Concepto({ concepto, lineas, abierto, onToggle }: ConceptoProps) {
  // Built once for both the plain and the pressable row, so label and hours look the same in
  // either.
  const resumen = (
    <>
      <Text style={styles.label}>
        {concepto.label}
        {concepto.esSuplido ? (
          <Text variant="caption" strong tone="warning">
            {'  suplido'}
          </Text>
        ) : null}
      </Text>
      <Text strong figures>
        {fmtHoras(concepto.horas)}
      </Text>
    </>
  );
  // With no lines there is nothing to unfold, so the row has no chevron and no button role, and
  // abierto has no effect.
  if (lineas.length === 0) return <View style={styles.row}>{resumen}</View>;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={abierto}
        onPress={onToggle}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icono name={abierto ? 'chevron-down' : 'chevron-right'} size={CHEVRON} color={slate[500]} />
        {resumen}
      </Pressable>
      {abierto
        ? lineas.map(({ label, horas }, i) => (
            <View key={i} style={styles.line}>
              <Text variant="caption" tone="muted" numberOfLines={1} style={styles.label}>
                {label}
              </Text>
              <Text variant="caption" tone="muted" figures>
                {fmtHoras(horas)}
              </Text>
            </View>
          ))
        : null}
    </>
  );
}

/**
 * The left padding of line repeats what precedes the label in a foldable row: the row's padding,
 * the chevron and the gap. If space.l were 16 and space.s 8, that would be 16 + 18 + 8 = 42. A
 * change to the padding or gap of row must be made there as well, or the detail lines lose their
 * alignment.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.m,
    paddingHorizontal: space.l,
  },
  divider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  pressed: { backgroundColor: slate[50] },
  label: { flex: 1 },
  grey: { color: slate[500] },
  line: {
    flexDirection: 'row',
    gap: space.s,
    paddingLeft: space.l + CHEVRON + space.s,
    paddingRight: space.l,
    paddingBottom: space.m,
  },
});
