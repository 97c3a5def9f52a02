import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space } from '@/shared/ui/theme/tokens';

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

const Cifra = ({ dibujo, valor, texto }: { dibujo: string; valor: number; texto: string }) => (
  <View accessible aria-label={`${valor} ${texto}`} style={styles.card}>
    <Text variant="display">{dibujo}</Text>
    <View style={styles.figure}>
      <Text variant="title">{String(valor)}</Text>
      <Text variant="caption" tone="muted">
        {texto}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.l,
  },
  figure: { flex: 1 },
});
