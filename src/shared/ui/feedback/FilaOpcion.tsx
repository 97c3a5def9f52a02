import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Fila } from '../basics/Fila';
import { Icono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { signal, tone } from '../theme/tokens';
import type { OpcionHoja } from './useHojaStore';

interface FilaOpcionProps {
  opcion: Omit<OpcionHoja, 'key'>;
  /** The further words are spoken as a hint, and not as a part of its name. */
  subAsHint?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One of several ways to go on: an icon, a few words, and perhaps some more about them. */
export function FilaOpcion({
  opcion: { label, sub, icon, tono },
  subAsHint,
  onPress,
  style,
}: FilaOpcionProps) {
  const danger = tono === 'peligro';
  return (
    <Fila
      label={sub && !subAsHint ? `${label}. ${sub}` : label}
      hint={subAsHint ? sub : undefined}
      style={[styles.row, style]}
      onPress={onPress}
    >
      <View style={[styles.circle, danger && styles.dangerCircle]}>
        <Icono name={icon} color={danger ? signal.bad : tone.navy} />
      </View>
      <View style={styles.texts}>
        <Text strong style={danger && styles.danger}>
          {label}
        </Text>
        {sub ? (
          <Text variant="caption" tone="muted">
            {sub}
          </Text>
        ) : null}
      </View>
    </Fila>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: tone.navySoft,
  },
  dangerCircle: { backgroundColor: tone.dangerSoft },
  danger: { color: signal.bad },
  texts: { flex: 1 },
});
