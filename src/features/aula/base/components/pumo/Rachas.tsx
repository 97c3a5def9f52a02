/*
 * Shows the current streak, with its record, and the number of shields as two cards side by side.
 * Both figures come straight from the panel, and `Cifra` draws each one.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/shared/ui/basics/Card';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import type { PanelGamificacion } from '../../services/gamificacion';

export function Rachas({ panel }: { panel: PanelGamificacion }) {
  const { racha, rachaMaxima, escudos } = panel;
  return (
    <View style={styles.row}>
      <Cifra dibujo="🔥" valor={racha} texto={`racha (máx ${rachaMaxima})`} />
      <Cifra dibujo="🛡️" valor={escudos} texto="escudos" />
    </View>
  );
}

/**
 * Read out as a single element by its label, such as "5 racha (máx 12)", so the emoji is not
 * announced. The emoji also ignores the system's font scaling, while the figure beside it does not
 * opt out.
 */
const Cifra = ({ dibujo, valor, texto }: { dibujo: string; valor: number; texto: string }) => (
  <Card variant="outlined" accessible aria-label={`${valor} ${texto}`} style={styles.card}>
    <View style={styles.figure}>
      <Text variant="display" allowFontScaling={false}>
        {dibujo}
      </Text>
      <Text variant="title">{String(valor)}</Text>
    </View>
    <Text variant="caption" tone="muted">
      {texto}
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  card: { flex: 1, gap: space.xs },
  figure: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
