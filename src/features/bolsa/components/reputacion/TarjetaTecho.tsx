/*
 * Draws one card from a reputation answer: the current ceiling as a chip and a sentence, the run
 * of fulfilled deadlines as a bar that fills towards `PLATINUM_SEGUIDOS`, and a warning row while
 * a reduction of the ceiling has a date. It keeps no state and requests nothing. Wording,
 * percentage and date come from the rules modules, so a change of text or rounding belongs there
 * and a change of layout here.
 */
import { StyleSheet, View } from 'react-native';

import { Barra } from '@/shared/ui/basics/Barra';
import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space, tone } from '@/shared/ui/theme/tokens';

import { nombreRango, PLATINUM_SEGUIDOS } from '../../rules/rangos';
import { textoSeguidos, textoTecho } from '../../rules/reputacion';
import { porcentajeProgreso } from '../../rules/textos';
import { formatearDDMM } from '../../rules/tiempo';
import type { ReputacionBolsa } from '../../services/reputacion';
import { disposicion } from '../disposicion';
import { RangoChip } from '../RangoChip';

/** The ceiling, and the way to the best one. */
export function TarjetaTecho({ reputacion }: { reputacion: ReputacionBolsa }) {
  // The count feeds both the fill of the bar and its `steps`, against the same maximum, so the two
  // have to change together.
  const { techo_rango, cumplidos_seguidos } = reputacion;
  // The formatted date is also the condition of the warning row: a falsy result leaves the row
  // out.
  const reducidoHasta = formatearDDMM(reputacion.techo_reducido_hasta);
  return (
    <Card style={styles.tarjeta}>
      <View style={disposicion.fila}>
        <Text variant="caption" strong style={[disposicion.resto, styles.tenue]}>
          TECHO ACTUAL
        </Text>
        <RangoChip rango={techo_rango} label={nombreRango(techo_rango).toUpperCase()} />
      </View>
      <Text variant="title" tone="white">
        {textoTecho(reputacion)}
      </Text>
      <Text style={styles.tenue}>{textoSeguidos(reputacion)}</Text>
      <Barra
        thin
        label="Plazos cumplidos seguidos"
        color={signal.fair}
        background={slate[500]}
        percent={porcentajeProgreso(cumplidos_seguidos, PLATINUM_SEGUIDOS)}
        steps={{ now: cumplidos_seguidos, max: PLATINUM_SEGUIDOS }}
      />
      {reducidoHasta ? (
        <View style={disposicion.fila}>
          <Icono name="alert-triangle" size={16} color={signal.fair} />
          <Text variant="caption" tone="white" strong>{`Techo reducido hasta el ${reducidoHasta}`}</Text>
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  // Navy, so that the black chip of Platinum stands out on it too.
  tarjeta: { gap: space.m, backgroundColor: tone.navy },
  tenue: { color: slate[300] },
});
