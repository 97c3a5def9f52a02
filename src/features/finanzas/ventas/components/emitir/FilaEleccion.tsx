/*
 * Draws a pressable row with a title, a detail and an optional check mark. It keeps no state: the
 * parent says whether it is chosen and handles the press.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useAccent } from '@/shared/ui/theme/Accent';
import { slate, space } from '@/shared/ui/theme/tokens';

interface FilaEleccionProps {
  titulo: string;
  /**
   * Also read out as the hint; an empty text draws no second line.
   */
  detalle: string;
  /** Spoken in place of the title. */
  label?: string;
  /**
   * Has three meanings. Left out, the row is announced as a button; true or false makes it a
   * radio, checked or not. Pass false, not undefined, for an unchosen row in a list of choices.
   */
  elegida?: boolean;
  onPress: () => void;
}

/** A row of the sheets that fill a line. */
export function FilaEleccion({ titulo, detalle, label = titulo, elegida, onPress }: FilaEleccionProps) {
  const accent = useAccent();
  return (
    <Pressable
      accessibilityRole={elegida === undefined ? 'button' : 'radio'}
      accessibilityLabel={label}
      accessibilityHint={detalle}
      aria-checked={elegida}
      onPress={onPress}
      style={({ pressed }) => [styles.fila, pressed && styles.pulsada]}
    >
      <View style={styles.textos}>
        <Text strong numberOfLines={2}>
          {titulo}
        </Text>
        {detalle ? (
          <Text variant="caption" tone="muted" figures>
            {detalle}
          </Text>
        ) : null}
      </View>
      {elegida ? <Icono name="check" color={accent} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: slate[200],
  },
  pulsada: { backgroundColor: slate[100] },
  textos: { flex: 1 },
});
