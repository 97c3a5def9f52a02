import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { accent, radius, slate, space } from '@/shared/ui/theme/tokens';

interface FilaEleccionProps {
  titulo: string;
  /** The title is cut after this many lines. */
  lineas?: number;
  detalle: string | null;
  /** Spoken in place of the title. */
  label?: string;
  /** Left out where the tap takes the row and none stays chosen. */
  elegida?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One of several things to choose from: an account, a category, a line invoiced before. */
export function FilaEleccion({
  titulo,
  lineas = 2,
  detalle,
  label = titulo,
  elegida,
  disabled,
  onPress,
}: FilaEleccionProps) {
  return (
    <Pressable
      accessibilityRole={elegida === undefined ? 'button' : 'radio'}
      accessibilityLabel={label}
      accessibilityHint={detalle ?? undefined}
      aria-checked={elegida}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.fila, elegida && styles.elegida, pressed && styles.pulsada]}
    >
      {elegida === undefined ? null : (
        <Icono name={elegida ? 'check-circle' : 'circle'} color={elegida ? accent : slate[400]} />
      )}
      <View style={styles.textos}>
        <Text strong numberOfLines={lineas}>
          {titulo}
        </Text>
        {detalle ? (
          <Text variant="caption" tone="muted" figures>
            {detalle}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[200],
    borderRadius: radius.m,
  },
  elegida: { borderColor: accent, backgroundColor: slate[50] },
  pulsada: { backgroundColor: slate[100] },
  textos: { flex: 1 },
});
