import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { AZUL_AULA, VERDE_AULA } from '@/features/aula/base';
import { Text } from '@/shared/ui/basics/Text';
import { slate, tone } from '@/shared/ui/theme/tokens';

interface AnilloProgresoProps {
  /** The share learned, 0 to 100. */
  porcentaje: number | null | undefined;
  size?: number;
  stroke?: number;
}

export function AnilloProgreso({ porcentaje, size = 56, stroke = 6 }: AnilloProgresoProps) {
  const valor = Math.min(100, Math.max(0, Math.round(porcentaje || 0)));
  const radius = (size - stroke) / 2;
  const around = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: 'none' };
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`${valor}% aprendido`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={valor}
      style={[styles.ring, { width: size, height: size }]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={slate[200]} />
          {valor > 0 && (
            <Circle
              {...circle}
              stroke={valor === 100 ? VERDE_AULA : AZUL_AULA}
              strokeLinecap="round"
              strokeDasharray={`${around} ${around}`}
              strokeDashoffset={around * (1 - valor / 100)}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
            />
          )}
        </Svg>
      </View>
      <Text style={[styles.figure, { fontSize: size < 50 ? 11 : 13 }]} maxFontSizeMultiplier={1.2}>
        {`${valor}%`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  figure: { fontWeight: '800', color: tone.ink },
});
