/*
 * Shows how far a bank movement is reconciled, as a ring with the percentage inside and two texts
 * beside it. `estadoAnillo` turns the percentage and the remaining amount into figure, colour and
 * wording; only the layout is decided here.
 */
import { StyleSheet, View } from 'react-native';

import { Anillo } from '@/shared/ui/basics/Anillo';
import { Text } from '@/shared/ui/basics/Text';
import { space } from '@/shared/ui/theme/tokens';

import { estadoAnillo } from '../../rules/anillo';

interface AnilloConciliadoProps {
  pct: number;
  restante: number;
  size?: number;
  stroke?: number;
}

export function AnilloConciliado({ pct, restante, size = 72, stroke = 7 }: AnilloConciliadoProps) {
  // The ring and its number both take `porcentaje`, not the raw `pct`, so the two can't disagree.
  const { porcentaje, color, titulo, texto, etiqueta } = estadoAnillo(pct, restante);
  return (
    <View style={styles.fila}>
      <Anillo value={porcentaje} label={etiqueta} color={color} size={size} stroke={stroke}>
        <Text strong figures maxFontSizeMultiplier={1.2} style={{ color }}>{`${porcentaje}%`}</Text>
      </Anillo>
      <View style={styles.textos}>
        <Text variant="headline" style={{ color }}>
          {titulo}
        </Text>
        <Text figures>{texto}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fila: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  textos: { flex: 1 },
});
