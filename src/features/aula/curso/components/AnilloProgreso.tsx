/*
 * Draws a ring with the share learned, as a whole percentage that also serves as its spoken label.
 */
import { StyleSheet } from 'react-native';

import { AZUL_AULA, VERDE_AULA } from '@/features/aula/base';
import { Anillo } from '@/shared/ui/basics/Anillo';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

interface AnilloProgresoProps {
  /** The share learned, 0 to 100. */
  porcentaje: number | null | undefined;
  size?: number;
  stroke?: number;
}

export function AnilloProgreso({ porcentaje, size = 56, stroke = 6 }: AnilloProgresoProps) {
  // Null, undefined and NaN count as 0. Rounding and limits then give 99.5 as 100, 120 as 100 and
  // -3 as 0.
  const valor = Math.min(100, Math.max(0, Math.round(porcentaje || 0)));
  // Compares the rounded value, so green starts at 99.5, together with the text "100%".
  const color = valor === 100 ? VERDE_AULA : AZUL_AULA;
  return (
    <Anillo value={valor} label={`${valor}% aprendido`} color={color} size={size} stroke={stroke}>
      <Text style={[styles.figure, { fontSize: size < 50 ? 11 : 13 }]} maxFontSizeMultiplier={1.2}>
        {`${valor}%`}
      </Text>
    </Anillo>
  );
}

const styles = StyleSheet.create({
  figure: { fontWeight: '800', color: tone.ink },
});
