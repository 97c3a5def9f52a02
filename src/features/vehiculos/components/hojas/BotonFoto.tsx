/*
 * Draws a pressable box that shows a camera icon until it gets a uri, and then a thumbnail with a
 * solid border. It holds no state: the caller owns the photo and says when it is busy.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

interface BotonFotoProps {
  /** Spoken. */
  label: string;
  title: string;
  /**
   * A smaller second line, left out when empty.
   */
  text?: string;
  /** The photo that it holds. */
  uri?: string;
  /**
   * Only adds the spinner; pass disabled as well if presses must stop meanwhile.
   */
  loading?: boolean;
  /**
   * Blocks the press and dims the box just as a press does.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** The place of a photo in a form: dashed while it is empty. */
export const BotonFoto = ({ label, title, text, uri, loading, disabled, onPress }: BotonFotoProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.boton,
      uri ? styles.lleno : null,
      (pressed || disabled) && styles.apagado,
    ]}
  >
    {uri ? (
      <Imagen source={{ uri }} cachePolicy="none" style={styles.miniatura} />
    ) : (
      <Icono name="camera" color={tone.navy} />
    )}
    <View style={styles.textos}>
      <Text strong tone="accent">
        {title}
      </Text>
      {text ? (
        <Text variant="caption" tone="muted">
          {text}
        </Text>
      ) : null}
    </View>
    {loading ? <ActivityIndicator size="small" color={tone.navy} /> : null}
  </Pressable>
);

/**
 * Styles later in the button's array win, so lleno replaces the dashed border of boton, and
 * apagado can dim either look.
 */
const styles = StyleSheet.create({
  boton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: slate[400],
    borderRadius: radius.m,
  },
  lleno: { borderStyle: 'solid', borderColor: slate[300], backgroundColor: slate[50] },
  apagado: { opacity: 0.6 },
  miniatura: { width: 40, height: 40, borderRadius: radius.s },
  textos: { flex: 1 },
});
