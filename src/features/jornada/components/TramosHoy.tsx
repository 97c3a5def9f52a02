/*
 * Lists today's stretches of work in a card, one row for each, or a line saying that nothing was
 * clocked yet. The rows come in the order given and hold no state of their own.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { signal, slate, space } from '@/shared/ui/theme/tokens';

import { formatMinutos, type Tramo } from '../rules/tiempo';

/**
 * The exit alone decides the look: without one the row is green, ends in "…" and says "en curso",
 * whatever `minutos` holds. With an exit but null minutes, the duration stays blank instead of
 * showing a zero.
 */
const FilaTramo = ({ entrada, salida, minutos }: Tramo) => (
  <View style={styles.fila} accessible>
    <Icono
      name={salida ? 'check-circle' : 'play-circle'}
      size={18}
      color={salida ? slate[400] : signal.good}
    />
    <Text figures style={styles.horas}>
      {entrada} — {salida ?? '…'}
    </Text>
    {salida ? (
      <Text figures tone="muted">
        {minutos === null ? null : formatMinutos(minutos)}
      </Text>
    ) : (
      <Text strong style={styles.enCurso}>
        en curso
      </Text>
    )}
  </View>
);

/**
 * The index serves as key because a stretch carries no id here; that holds as long as the rows
 * keep no state.
 */
export const TramosHoy = ({ tramos }: { tramos: Tramo[] }) => (
  <Card style={styles.tarjeta}>
    <TituloSeccion>Tramos de hoy</TituloSeccion>
    {tramos.length === 0 ? <Text tone="muted">Todavía no has fichado hoy</Text> : null}
    {tramos.map((tramo, i) => (
      <FilaTramo key={i} {...tramo} />
    ))}
  </Card>
);

const styles = StyleSheet.create({
  tarjeta: { gap: space.m },
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  horas: { flex: 1 },
  enCurso: { color: signal.good },
});
