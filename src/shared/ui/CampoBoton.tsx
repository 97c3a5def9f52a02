import { Pressable, type PressableProps, StyleSheet } from 'react-native';

import { cajaCampo } from './cajaCampo';
import { Etiqueta, type PalabrasCampo } from './Etiqueta';
import { Icono, type NombreIcono } from './Icono';
import { Text } from './Text';
import { slate, space, tone } from './tokens';

interface CampoBotonProps extends PalabrasCampo, Omit<PressableProps, 'children' | 'style' | 'disabled'> {
  valor: string;
  /** Stands in grey while there is no value. */
  placeholder?: string;
  icon?: NombreIcono;
  /** At the right end: what opens. */
  iconoFinal?: NombreIcono;
  /** Writes each word with a capital. */
  capitales?: boolean;
  disabled?: boolean;
}

/** A field whose value is chosen elsewhere: in a calendar, in a sheet with a list. */
export function CampoBoton({
  label,
  error,
  help,
  valor,
  placeholder = '',
  icon,
  iconoFinal = 'chevron-down',
  capitales = false,
  disabled = false,
  accessibilityLabel,
  ...props
}: CampoBotonProps) {
  return (
    // A spoken label of its own says less than the words above the field, or something else.
    <Etiqueta label={label} error={error} help={help} muda={!accessibilityLabel}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel ?? [label, valor || 'sin elegir'].filter(Boolean).join(': ')}
        {...props}
        disabled={disabled}
        style={({ pressed }) => [
          cajaCampo.box,
          styles.box,
          Boolean(error) && cajaCampo.wrong,
          pressed && styles.pressed,
          disabled && styles.disabled,
        ]}
      >
        {icon ? <Icono name={icon} color={tone.navy} /> : null}
        <Text
          variant="headline"
          figures
          style={[styles.valor, !valor && styles.placeholder, capitales && styles.capitales]}
        >
          {valor || placeholder}
        </Text>
        <Icono name={iconoFinal} size={18} color={slate[600]} />
      </Pressable>
    </Etiqueta>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.s, paddingHorizontal: space.m, paddingVertical: space.s },
  pressed: { backgroundColor: slate[100] },
  disabled: { opacity: 0.5 },
  valor: { flex: 1, fontWeight: '400' },
  placeholder: { color: slate[500] },
  capitales: { textTransform: 'capitalize' },
});
