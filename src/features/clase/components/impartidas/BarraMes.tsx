/*
 * Moves from month to month with an arrow on each side and, away from the present month, a link
 * back to it. It keeps no state: it reports the month it wants and shows whatever the caller
 * passes next.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

interface BarraMesProps {
  /**
   * Shown as it comes; the caller has to keep it in step with meses.
   */
  mes: string;
  /** How many months it lies after the present one. */
  meses: number;
  /**
   * Receives the new distance from the present month, not a step: with meses at -2, the left arrow
   * sends -3, the right one -1 and the link 0.
   */
  onChange: (meses: number) => void;
}

/**
 * The arrows know no limit, so the caller must cope with any whole number, later months included.
 * The link is only a caption high, which is why its touch area reaches well up over the month's
 * name.
 */
export const BarraMes = ({ mes, meses, onChange }: BarraMesProps) => (
  <View style={styles.fondo}>
    <View style={styles.barra}>
      <BotonIcono
        icon="chevron-left"
        label="Mes anterior"
        accessibilityHint="Muestra las clases del mes anterior"
        color={tone.navy}
        onPress={() => onChange(meses - 1)}
      />
      <View style={styles.centro}>
        <Text strong>{mes}</Text>
        {meses === 0 ? (
          <Text variant="caption" tone="muted">
            mes en curso
          </Text>
        ) : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Volver al mes en curso"
            accessibilityHint="Muestra las clases del mes actual"
            hitSlop={{ top: 22, bottom: space.xs }}
            onPress={() => onChange(0)}
          >
            <Text variant="caption" strong tone="accent">
              volver al mes en curso
            </Text>
          </Pressable>
        )}
      </View>
      <BotonIcono
        icon="chevron-right"
        label="Mes siguiente"
        accessibilityHint="Muestra las clases del mes siguiente"
        color={tone.navy}
        onPress={() => onChange(meses + 1)}
      />
    </View>
  </View>
);

/**
 * columna is spread first, so the settings after it win where both name the same one.
 */
const styles = StyleSheet.create({
  fondo: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
    backgroundColor: tone.white,
  },
  barra: { ...columna, flexDirection: 'row', alignItems: 'center', padding: space.xs },
  centro: { flex: 1, alignItems: 'center' },
});
