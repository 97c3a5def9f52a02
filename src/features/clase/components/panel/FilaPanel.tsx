import { Pressable, StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { Text, type TextProps } from '@/shared/ui/basics/Text';
import { slate, space, touchTarget } from '@/shared/ui/theme/tokens';

interface FilaPanelProps {
  icon: NombreIcono;
  label?: string;
  value: string;
  tone?: TextProps['tone'];
  /** A line below the value. */
  detail?: string;
  /** A hairline above it. */
  divider?: boolean;
  /** At its right end, when it can be tapped: what that does. */
  mark?: NombreIcono;
  /** Without it the row is plain text. */
  onPress?: () => void;
}

/** One fact of a class, which a tap may change or follow. */
export function FilaPanel({ icon, label, value, tone, detail, divider, mark, onPress }: FilaPanelProps) {
  const contenido = (
    <>
      <Icono name={icon} color={slate[500]} />
      <View style={styles.textos}>
        {label ? (
          <Text variant="caption" tone="muted">
            {label}
          </Text>
        ) : null}
        <Text strong={!tone || tone === 'success'} tone={tone} figures>
          {value}
        </Text>
        {detail ? (
          <Text variant="caption" tone="muted">
            {detail}
          </Text>
        ) : null}
      </View>
      {onPress && mark ? <Icono name={mark} size={18} color={slate[500]} /> : null}
    </>
  );
  const fila = [styles.fila, divider && styles.divider];
  return onPress ? (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [fila, pressed && styles.pressed]}
    >
      {contenido}
    </Pressable>
  ) : (
    <View style={fila}>{contenido}</View>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touchTarget,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
  },
  divider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: slate[200] },
  pressed: { backgroundColor: slate[100] },
  textos: { flex: 1 },
});
