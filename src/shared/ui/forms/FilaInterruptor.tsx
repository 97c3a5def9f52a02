import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { slate, space, tone, touchTarget } from '../theme/tokens';
import { Interruptor } from './Interruptor';
import { useApagado } from './Quieto';

interface FilaInterruptorProps {
  label: string;
  /** A line below the label. */
  help?: string;
  icon?: NombreIcono;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  /** Of the switch while it is on, when that is not the area's accent. */
  accent?: string;
  /** Spoken in place of the label. */
  accessibilityLabel?: string;
}

/** Yes or no. The whole row takes the tap; a screen reader meets the switch alone. */
export function FilaInterruptor({
  label,
  help,
  icon,
  value,
  onChange,
  disabled,
  accent,
  accessibilityLabel = label,
}: FilaInterruptorProps) {
  const off = useApagado(disabled);
  return (
    <View style={styles.row}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={off}
        onPress={() => onChange(!value)}
        style={[styles.row, styles.fill, off && styles.off]}
      >
        {icon ? <Icono name={icon} color={value ? tone.navy : slate[400]} /> : null}
        <View style={styles.fill}>
          <Text aria-hidden>{label}</Text>
          {help ? (
            <Text variant="caption" tone="muted">
              {help}
            </Text>
          ) : null}
        </View>
      </Pressable>
      <Interruptor
        label={accessibilityLabel}
        value={value}
        onChange={onChange}
        disabled={disabled}
        accent={accent}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
  fill: { flex: 1 },
  off: { opacity: 0.5 },
});
