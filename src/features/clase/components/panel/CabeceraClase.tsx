/*
 * Heads the page of a class with its day, its hours and a badge for its state. The badge comes
 * from `situacionClase`, which weighs the class against the given time, and a withdrawn signature
 * adds a line of warning. The hours are built once and then placed either in a button or in a
 * plain row, depending on `onEditar`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { type Clase, EstadoBadge, situacionClase } from '@/features/agenda';
import { capitalizeFirst } from '@/shared/format/texto';
import { formatPgFechaLarga, formatPgHora } from '@/shared/format/timestamp';
import { fechaHoraCortaMadrid } from '@/shared/format/zonas';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { slate, space, touchTarget } from '@/shared/ui/theme/tokens';

interface CabeceraClaseProps {
  clase: Clase;
  /**
   * Passed in rather than read from the clock here, so the badge is judged by the same moment as
   * the rest of the page.
   */
  ahora: number;
  /** Without it the times are plain text. */
  onEditar?: () => void;
}

/** When the class is, and in what state. */
export function CabeceraClase({ clase, ahora, onEditar }: CabeceraClaseProps) {
  const { estado, firmada, noShow } = situacionClase(clase, ahora);
  // Null unless a signature was withdrawn. An empty motive counts as none, since `||` replaces it
  // too: the line then reads "Anulada por la oficina · sin motivo · " and the date. A part that
  // comes out empty is filtered away with its separator.
  const retirada = clase.firma_retirada;
  const horas = (
    <Text variant="display" figures maxFontSizeMultiplier={1.2} style={styles.encoge}>
      {formatPgHora(clase.fecha_hora_inicio)} – {formatPgHora(clase.fecha_hora_fin)}
    </Text>
  );
  return (
    <Card style={styles.card}>
      <View style={styles.dia}>
        <Text strong tone="muted">
          {capitalizeFirst(formatPgFechaLarga(clase.fecha_hora_inicio))}
        </Text>
        <EstadoBadge estado={estado} firmada={firmada} noShow={noShow} firmaRetirada={retirada !== null} />
      </View>
      {retirada && (
        <LineaAviso tone="danger">
          {['Anulada por la oficina', retirada.motivo || 'sin motivo', fechaHoraCortaMadrid(retirada.at)]
            .filter(Boolean)
            .join(' · ')}
        </LineaAviso>
      )}
      {onEditar ? (
        <Pressable
          accessibilityRole="button"
          accessibilityHint="Cambia el día, la hora o la duración"
          onPress={onEditar}
          style={({ pressed }) => [styles.horas, pressed && styles.pressed]}
        >
          {horas}
          <Icono name="edit-2" size={18} color={slate[500]} />
        </Pressable>
      ) : (
        <View style={styles.horas}>{horas}</View>
      )}
    </Card>
  );
}

/**
 * `horas` has the same minimum height in both forms, so the card does not jump when the class
 * stops being editable. The day and the badge wrap when they do not fit on one line.
 */
const styles = StyleSheet.create({
  card: { gap: space.xs, paddingBottom: space.s },
  dia: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.xs,
  },
  horas: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touchTarget,
  },
  encoge: { flexShrink: 1 },
  pressed: { opacity: 0.6 },
});
