import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '../basics/Icono';
import { Text } from '../basics/Text';
import { slate, space, tone } from '../theme/tokens';
import { cajaCampo } from './cajaCampo';
import { Etiqueta, type PalabrasCampo } from './Etiqueta';
import { useApagado } from './Quieto';

interface CampoBotonProps extends PalabrasCampo, Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  value: string;
  /** Stands in grey while there is no value. */
  placeholder?: string;
  /** A second, smaller line. */
  detail?: string | null;
  /** The value is in amber: it still has to be settled. */
  pending?: boolean;
  icon?: NombreIcono;
  /** At the right end: what opens. */
  endIcon?: NombreIcono;
  /** Writes each word with a capital. */
  capitalize?: boolean;
  disabled?: boolean;
}

/** A field whose value is chosen elsewhere: in a calendar, in a sheet with a list. */
export function CampoBoton({
  label,
  error,
  help,
  value,
  placeholder = '',
  detail,
  pending = false,
  icon,
  endIcon = 'chevron-down',
  capitalize = false,
  disabled = false,
  accessibilityLabel,
  ...props
}: CampoBotonProps) {
  const off = useApagado(disabled);
  return (
    // A spoken label of its own says less than the words above the field, or something else.
    <Etiqueta label={label} error={error} help={help} silent={!accessibilityLabel}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel ?? [label, value || 'sin elegir'].filter(Boolean).join(': ')}
        {...props}
        disabled={off}
        style={({ pressed }) => [
          cajaCampo.box,
          styles.box,
          Boolean(error) && cajaCampo.wrong,
          pressed && styles.pressed,
          off && cajaCampo.off,
        ]}
      >
        {icon ? <Icono name={icon} color={error ? tone.danger : tone.navy} /> : null}
        <View style={styles.texts}>
          <Text
            variant="headline"
            figures
            tone={pending ? 'warning' : undefined}
            style={[styles.value, !value && styles.placeholder, capitalize && styles.capitalize]}
          >
            {value || placeholder}
          </Text>
          {detail ? (
            <Text variant="caption" tone="muted">
              {detail}
            </Text>
          ) : null}
        </View>
        {off ? null : <Icono name={endIcon} size={18} color={slate[600]} />}
      </Pressable>
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.s, paddingHorizontal: space.m, paddingVertical: space.s },
  pressed: { backgroundColor: slate[100] },
  texts: { flex: 1 },
  value: { fontWeight: '400' },
  placeholder: { color: slate[500] },
  capitalize: { textTransform: 'capitalize' },
});
