/*
 * Draws one contact as a pressable card: an icon, the name, a second line with document, phone and
 * vertical, and the sync badge at the end. All it shows comes from the row it is given. It holds
 * no state of its own, so the parent decides whether the card is selected and whether a press does
 * anything.
 */
import { StyleSheet, View } from 'react-native';

import { enTabla } from '@/shared/format/tabla';
import { unir } from '@/shared/format/texto';
import { CardPulsable } from '@/shared/ui/basics/CardPulsable';
import { Icono } from '@/shared/ui/basics/Icono';
import { Insignia } from '@/shared/ui/basics/Insignia';
import { Text } from '@/shared/ui/basics/Text';
import { accent, signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import type { FilaContacto } from '../../rules/filas';
import { SyncStatusBadge } from './SyncStatusBadge';

/**
 * Must stay six-digit hex values, because the card appends two more digits to them for the badge
 * background.
 */
const VERTICALES = { puntos: '#3b82f6', cap: '#8b5cf6', gestoria: '#14b8a6', autoescuela: '#f59e0b' };

interface ContactoCardProps {
  contacto: FilaContacto;
  selected: boolean;
  /** None for a contact that is still on its way to the platform. */
  onPress?: () => void;
}

export function ContactoCard({ contacto, selected, onPress }: ContactoCardProps) {
  const { nombre_completo, dni_nie, telefono, vertical, syncStatus } = contacto;
  // When this is empty the caption is left out, and without a vertical as well the whole second
  // line goes.
  const datos = unir(dni_nie, telefono);
  // A vertical outside the table gets the grey. The badge background is this colour plus "20":
  // #3b82f6 gives #3b82f620, an opacity of 0x20 / 0xff, about 13 %.
  const color = enTabla(VERTICALES, vertical) ?? '#6b7280';
  return (
    <CardPulsable
      onPress={onPress}
      style={[styles.card, selected && styles.selected, syncStatus === 'error' && styles.rechazado]}
    >
      <Icono name="user" size={20} color={selected ? accent : slate[500]} />
      <View style={styles.textos}>
        <Text strong numberOfLines={1}>
          {nombre_completo || 'Sin nombre'}
        </Text>
        {datos || vertical ? (
          <View style={styles.linea}>
            {datos ? (
              <Text variant="caption" tone="muted" figures>
                {datos}
              </Text>
            ) : null}
            {vertical ? (
              <Insignia color={color} background={`${color}20`}>
                {vertical.toUpperCase()}
              </Insignia>
            ) : null}
          </View>
        ) : null}
      </View>
      <SyncStatusBadge status={syncStatus} />
    </CardPulsable>
  );
}

/**
 * The plain card already has a border of width 1, so selecting it changes colours and moves
 * nothing. In the style array rechazado comes after selected and wins when both apply.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 64,
    padding: space.m,
    borderWidth: 1,
    borderColor: tone.white,
  },
  selected: { borderColor: accent, backgroundColor: tone.navySoft },
  rechazado: { borderColor: signal.bad, backgroundColor: tone.dangerSoft },
  textos: { flex: 1, gap: 2 },
  linea: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.xs,
  },
});
