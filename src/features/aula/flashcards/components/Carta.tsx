/*
 * Lays out one flashcard: topic, question and picture at once, answer and explanation only after
 * the reveal. It holds no state, so whoever draws it decides through `revelada` which side is
 * seen.
 */
import { StyleSheet, View } from 'react-native';

import type { SesionFlashcards } from '@/features/aula/base';
import { FotoPregunta } from '@/features/aula/tests';
import { Text } from '@/shared/ui/basics/Text';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { radius, space, tone } from '@/shared/ui/theme/tokens';

interface CartaProps {
  /**
   * The type is taken from the session's own list, so it follows whatever the platform's answer is
   * declared to hold.
   */
  carta: SesionFlashcards['cards'][number];
  revelada: boolean;
}

/**
 * Optional parts are chosen with a ternary that ends in null. With `&&`, an empty string would
 * itself become a child, and React Native accepts text only inside a Text. A card without an
 * answer still shows a dash once revealed, since `||` catches null and the empty string alike.
 */
export function Carta({ carta, revelada }: CartaProps) {
  const { tema_nombre, enunciado, imagen_url, respuesta_correcta, explicacion } = carta;
  return (
    <>
      {tema_nombre ? (
        <Text variant="caption" strong tone="muted" style={styles.topic}>
          {tema_nombre}
        </Text>
      ) : null}
      <Text variant="title" accessibilityRole="header">
        {enunciado}
      </Text>
      {imagen_url ? <FotoPregunta ruta={imagen_url} alto={180} /> : null}
      {revelada ? (
        <ALaVista>
          <View style={styles.answer} accessibilityLiveRegion="polite">
            <Text variant="caption" strong tone="success">
              Respuesta correcta
            </Text>
            <Text variant="headline">{respuesta_correcta || '—'}</Text>
            {explicacion ? <Text style={styles.why}>{explicacion}</Text> : null}
          </View>
        </ALaVista>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  topic: { textTransform: 'uppercase', letterSpacing: 0.8 },
  answer: { gap: space.s, padding: space.l, borderRadius: radius.m, backgroundColor: tone.successSoft },
  why: { fontStyle: 'italic' },
});
