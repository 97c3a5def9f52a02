import { Pressable, StyleSheet, Switch, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { useAccent } from '../theme/Accent';
import { slate, space, tone, touchTarget } from '../theme/tokens';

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

// A browser would paint the knob of a switch that is on in a green of its own.
const KNOB = { thumbColor: tone.white, activeThumbColor: tone.white };

/** Yes or no. The whole row takes the tap; a screen reader meets the switch alone. */
export function FilaInterruptor({
  label,
  help,
  icon,
  value,
  onChange,
  disabled = false,
  accent,
  accessibilityLabel = label,
}: FilaInterruptorProps) {
  const on = useAccent(accent);
  return (
    <View style={styles.row}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        disabled={disabled}
        onPress={() => onChange(!value)}
        style={[styles.row, styles.fill, disabled && styles.off]}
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
      <Switch
        {...KNOB}
        accessibilityLabel={accessibilityLabel}
        value={value}
        onValueChange={onChange}
        disabled={disabled}
        trackColor={{ false: slate[300], true: on }}
        ios_backgroundColor={slate[300]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touchTarget },
  fill: { flex: 1 },
  off: { opacity: 0.5 },
});
