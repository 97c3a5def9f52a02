/*
 * Draws one flashcard: topic, question and picture from the start, and the answer with its
 * explanation once the caller sets `revelada`. It keeps no state, so turning the card is up to
 * whoever renders it. The pieces are returned in a fragment and so become direct children of the
 * parent's layout.
 */
import { StyleSheet, View } from 'react-native';

import { aulaImageUri, type SesionFlashcards } from '@/features/aula';
import { Imagen } from '@/shared/ui/Imagen';
import { Text } from '@/shared/ui/Text';
import { radius, space, tone } from '@/shared/ui/tokens';

interface CartaProps {
  carta: SesionFlashcards['cards'][number];
  /**
   * While false, the answer is not rendered at all rather than hidden, so a screen reader cannot
   * reach it early.
   */
  revelada: boolean;
}

export function Carta({ carta, revelada }: CartaProps) {
  // An empty string counts as missing: the topic, picture or explanation is then left out, while
  // an empty answer shows '—'.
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
      {imagen_url ? (
        <Imagen
          source={aulaImageUri(imagen_url)}
          contentFit="contain"
          accessibilityLabel="Imagen de la pregunta"
          style={styles.picture}
        />
      ) : null}
      {revelada ? (
        <View style={styles.answer} accessibilityLiveRegion="polite">
          <Text variant="caption" strong tone="success">
            Respuesta correcta
          </Text>
          <Text variant="headline">{respuesta_correcta || '—'}</Text>
          {explicacion ? <Text style={styles.why}>{explicacion}</Text> : null}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  topic: { textTransform: 'uppercase', letterSpacing: 0.8 },
  picture: { width: '100%', height: 180 },
  answer: { gap: space.s, padding: space.l, borderRadius: radius.m, backgroundColor: tone.successSoft },
  why: { fontStyle: 'italic' },
});
