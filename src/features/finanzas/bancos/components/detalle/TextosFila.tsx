import { StyleSheet, View } from 'react-native';

import { formatoEuro } from '@/shared/format/dinero';
import { Text } from '@/shared/ui/basics/Text';
import { slate, space } from '@/shared/ui/theme/tokens';

interface TextosFilaProps {
  titulo: string;
  sub: string;
  importe?: number;
}

/** The words of every row on a movement's screen. The second line runs below the amount: a small phone needs the room. */
export const TextosFila = ({ titulo, sub, importe }: TextosFilaProps) => (
  <View style={styles.textos}>
    <View style={styles.linea}>
      <Text strong numberOfLines={1} style={styles.titulo}>
        {titulo}
      </Text>
      {importe === undefined ? null : (
        <Text strong figures>
          {formatoEuro(importe)}
        </Text>
      )}
    </View>
    <Text variant="caption" tone="muted" numberOfLines={2}>
      {sub}
    </Text>
  </View>
);

/** The frame of such a row. */
export const fila = StyleSheet.create({
  marco: { flexDirection: 'row', alignItems: 'center' },
  borde: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  cuerpo: { flex: 1, gap: space.s, paddingVertical: space.m },
  sangria: { paddingLeft: space.l },
  margen: { paddingRight: space.l },
  apagada: { opacity: 0.5 },
});

const styles = StyleSheet.create({
  textos: { flexGrow: 1, flexShrink: 1 },
  linea: { flexDirection: 'row', gap: space.s },
  titulo: { flex: 1 },
});
