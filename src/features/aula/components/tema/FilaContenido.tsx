/*
 * Draws one video or article of a topic as a pressable row, with an icon for its kind, its title
 * and, for a video, its length. The parent decides what a press does and which row is highlighted.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icono } from '@/shared/ui/Icono';
import { Text } from '@/shared/ui/Text';
import { radius, slate, space, tone } from '@/shared/ui/tokens';

import { AZUL_AULA } from '../../colores';
import { duracion } from '../../rules/tema';
import type { TemaCurso } from '../../services/aprende';

interface FilaContenidoProps {
  /**
   * One element of a topic's `contenidos`; taking the type from there keeps the row in step with
   * the service.
   */
  contenido: TemaCurso['contenidos'][number];
  /** The video that plays. */
  elegido: boolean;
  onPress: () => void;
}

/** Something to watch or to read. */
export function FilaContenido({ contenido, elegido, onPress }: FilaContenidoProps) {
  const { tipo, titulo, duracion_seg } = contenido;
  // The only test of the kind: whatever is not `video` gets the file icon and is spoken as
  // "Artículo".
  const esVideo = tipo === 'video';
  // An article never shows a length, even if it carries `duracion_seg`. Null leaves the text out
  // altogether, so no empty gap appears before the chevron.
  const largo = esVideo ? duracion(duracion_seg) : null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${esVideo ? 'Vídeo' : 'Artículo'}: ${titulo}`}
      onPress={onPress}
      style={({ pressed }) => [styles.row, elegido && styles.chosen, pressed && styles.pressed]}
    >
      <Icono name={esVideo ? 'play-circle' : 'file-text'} size={22} color={AZUL_AULA} />
      <Text numberOfLines={2} style={styles.title}>
        {titulo}
      </Text>
      {largo !== null && (
        <Text variant="caption" figures tone="muted">
          {largo}
        </Text>
      )}
      <Icono name="chevron-right" color={slate[400]} />
    </Pressable>
  );
}

/**
 * `pressed` is applied after `chosen`, so the row of the playing video still responds visibly to a
 * touch.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  chosen: { backgroundColor: tone.navySoft },
  pressed: { backgroundColor: slate[100] },
  title: { flex: 1 },
});
