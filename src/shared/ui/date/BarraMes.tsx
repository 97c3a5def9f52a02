import { Pressable, StyleSheet, View } from 'react-native';

import { capitalizeFirst } from '@/shared/format/texto';

import { BotonIcono } from '../basics/BotonIcono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { columna } from '../theme/columna';
import { slate, space, tone } from '../theme/tokens';

interface BarraMesProps {
  /** "Marzo 2026" */
  mes: string;
  /** What the screen shows of a month, for a screen reader: "las clases". */
  subject: string;
  onMove: (meses: 1 | -1) => void;
  /** No later month can be reached. */
  last?: boolean;
  /** A line under the name: that this is the present month, or else a link to that. */
  present?: { shown: boolean; link: string; onPress: () => void };
}

/** Steps from month to month, across the top of a screen. */
export function BarraMes({ mes, subject, onMove, last = false, present }: BarraMesProps) {
  const color = useAccent();
  return (
    <View style={styles.fondo}>
      <View style={styles.barra}>
        <BotonIcono
          icon="chevron-left"
          label="Mes anterior"
          accessibilityHint={`Muestra ${subject} del mes anterior`}
          color={color}
          onPress={() => onMove(-1)}
        />
        <View style={styles.centro}>
          <Text strong>{mes}</Text>
          {!present ? null : present.shown ? (
            <Text variant="caption" tone="muted">
              mes en curso
            </Text>
          ) : (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={capitalizeFirst(present.link)}
              accessibilityHint={`Muestra ${subject} del mes actual`}
              hitSlop={{ top: 22, bottom: space.xs }}
              onPress={present.onPress}
            >
              <Text variant="caption" strong tone="accent">
                {present.link}
              </Text>
            </Pressable>
          )}
        </View>
        <BotonIcono
          icon="chevron-right"
          label="Mes siguiente"
          accessibilityHint={`Muestra ${subject} del mes siguiente`}
          color={color}
          disabled={last}
          onPress={() => onMove(1)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fondo: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[300],
    backgroundColor: tone.white,
  },
  barra: { ...columna, flexDirection: 'row', alignItems: 'center', padding: space.xs },
  centro: { flex: 1, alignItems: 'center' },
});
