/*
 * Shows today's goal as a card with a progress bar, the points earned against the goal and a badge
 * once it is met. All the figures come from the panel passed in; nothing is fetched or stored
 * here.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, space, tone } from '@/shared/ui/tokens';

import { VERDE_AULA } from '../../colores';
import { porcentajeMeta } from '../../rules/progreso';
import type { PanelGamificacion } from '../../services/gamificacion';
import { Barra } from '../Barra';
import { Tarjeta } from './Tarjeta';

export function TarjetaMeta({ panel }: { panel: PanelGamificacion }) {
  // The badge follows `metaCumplida` and is not worked out from the two figures. With 30 points of
  // 50, the caption reads "30/50 XP" and the bar takes its length from `porcentajeMeta`.
  const { xpHoy, metaDiaria, metaCumplida } = panel;
  return (
    <Tarjeta icon="target" titulo="Meta de hoy" insignia={metaCumplida && <Cumplida />}>
      <Barra porcentaje={porcentajeMeta(panel)} color={VERDE_AULA} label="Meta de hoy" />
      <Text variant="caption" tone="muted">{`${xpHoy}/${metaDiaria} XP`}</Text>
    </Tarjeta>
  );
}

const Cumplida = () => (
  <View style={styles.badge}>
    <Icono name="check" size={14} color={tone.success} />
    <Text variant="caption" strong tone="success">
      Cumplida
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
    backgroundColor: tone.successSoft,
  },
});
