/*
 * Draws one conversation as a pressable row: an initial, the name, the time of the last message,
 * its text and the unread count. It keeps no state and leaves both opening and archiving to
 * callbacks. Screen readers get the whole row as a single sentence, with the swipe offered as a
 * named action.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { ImagenPrivada } from '@/shared/ui/basics/ImagenPrivada';
import { Text } from '@/shared/ui/basics/Text';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { horaCorta } from '../rules/fechas';
import { nombreApellido } from '../rules/nombreApellido';
import type { Conversacion } from '../services/mensajes';
import { Contador } from './Contador';

interface FilaConversacionProps {
  conversacion: Conversacion;
  /**
   * Handed in by the list, so that its rows reckon their times from the same moment.
   */
  ahora: number;
  /** What a swipe does, for a screen reader, which cannot swipe. */
  accion: string;
  /**
   * Called here by the accessibility action alone; the gesture itself is handled outside this row.
   */
  onAccion: () => void;
  onPress: () => void;
}

export function FilaConversacion({ conversacion, ahora, accion, onAccion, onPress }: FilaConversacionProps) {
  const { alumno_nombre, ultimo_at, ultimo_texto, no_leidos } = conversacion;
  const nombre = nombreApellido(alumno_nombre);
  const hora = horaCorta(ultimo_at, ahora);
  // Decides three things together: the unread part of the spoken label, the stronger text and the
  // counter.
  const sinLeer = no_leidos > 0;
  // The label joins name, unread count, last text and time with commas. With 0 unread that part is
  // `false`, and `filter(Boolean)` drops it together with empty ones, so no stray comma is read
  // out.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[nombre, sinLeer && `${no_leidos} sin leer`, ultimo_texto, hora]
        .filter(Boolean)
        .join(', ')}
      accessibilityActions={[{ name: 'deslizar', label: accion }]}
      onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'deslizar' && onAccion()}
      onPress={onPress}
      style={({ pressed }) => [styles.fila, pressed && styles.pulsada]}
    >
      <ImagenPrivada initials={nombre.charAt(0)} />
      <View style={styles.ancho}>
        <View style={styles.linea}>
          <Text strong numberOfLines={1} style={styles.ancho}>
            {nombre}
          </Text>
          <Text variant="caption" tone="muted" figures>
            {hora}
          </Text>
        </View>
        <View style={styles.linea}>
          <Text tone={sinLeer ? 'ink' : 'muted'} strong={sinLeer} numberOfLines={1} style={styles.ancho}>
            {ultimo_texto}
          </Text>
          {sinLeer ? <Contador>{no_leidos}</Contador> : null}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * `ancho` takes the free width, so a long name or message is cut to one line while the time and
 * the counter keep their place.
 */
const styles = StyleSheet.create({
  fila: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.m,
    paddingHorizontal: gutter,
    backgroundColor: tone.white,
  },
  pulsada: { backgroundColor: slate[100] },
  linea: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  ancho: { flex: 1 },
});
