/*
 * Draws a video or an article of a topic as a row with an icon, a title and, for a video of known
 * length, its duration. It does not play or open anything: a press goes to the parent, which also
 * says which row is highlighted.
 */
import { StyleSheet } from 'react-native';

import { AZUL_AULA, type TemaCurso } from '@/features/aula/base';
import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

import { duracion } from '../../rules/tema';

interface FilaContenidoProps {
  contenido: TemaCurso['contenidos'][number];
  /** The video that plays. */
  elegido: boolean;
  onPress: () => void;
}

/** Something to watch or to read. */
export function FilaContenido({ contenido, elegido, onPress }: FilaContenidoProps) {
  const { tipo, titulo, duracion_seg } = contenido;
  // Anything that is not 'video' is drawn and announced as an article.
  const esVideo = tipo === 'video';
  // duracion gives null for a missing, zero or negative length, and the caption is then left out.
  // A video of 125 seconds shows 2:05.
  const largo = esVideo ? duracion(duracion_seg) : null;
  return (
    <Fila
      label={`${esVideo ? 'Vídeo' : 'Artículo'}: ${titulo}`}
      style={elegido && styles.chosen}
      onPress={onPress}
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
    </Fila>
  );
}

const styles = StyleSheet.create({
  chosen: { borderColor: AZUL_AULA, backgroundColor: tone.navySoft },
  title: { flex: 1 },
});
