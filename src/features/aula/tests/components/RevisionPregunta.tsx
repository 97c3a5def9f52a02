/*
 * Shows a question again after the test, with a heading that tells whether it was answered
 * rightly, every option with its mark, and the explanation if there is one. Nothing here can be
 * pressed. The marks come from the same rule that the running test uses for corrected questions,
 * so both screens judge an option alike.
 */
import { StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { signal, slate, space } from '@/shared/ui/theme/tokens';

import { acierta, marcaDe } from '../rules/correccion';
import type { Pregunta } from '../rules/intento';
import { Explicacion } from './Explicacion';
import { FotoPregunta } from './FotoPregunta';

interface RevisionPreguntaProps {
  /**
   * Shown as it is, so the caller counts from one.
   */
  numero: number;
  pregunta: Pregunta;
  /**
   * Position of the chosen option, or null for a question that was left unanswered.
   */
  respuesta: number | null;
}

/** One question of a finished test, with what was chosen and what was right. */
export function RevisionPregunta({ numero, pregunta, respuesta }: RevisionPreguntaProps) {
  const bien = acierta(pregunta, respuesta);
  return (
    <View style={styles.item}>
      <View style={styles.heading}>
        <Icono name={bien ? 'check' : 'x'} color={bien ? signal.good : signal.bad} />
        <Text variant="caption" strong tone="muted">{`Pregunta ${numero}`}</Text>
      </View>
      <Text strong>{pregunta.enunciado}</Text>
      {pregunta.imagen ? <FotoPregunta ruta={pregunta.imagen} alto={130} /> : null}
      <View style={styles.options}>
        {pregunta.opciones.map(({ texto }, i) => (
          <Opcion key={i} texto={texto} marca={marcaDe(pregunta, respuesta, i)} />
        ))}
      </View>
      {pregunta.explicacion ? <Explicacion texto={pregunta.explicacion} /> : null}
    </View>
  );
}

/**
 * Draws an option by its mark: bold with a tick for the right one, struck through with a cross for
 * a wrong choice, and a plain bullet for the rest. The signs are part of the text, so the three
 * can be told apart without the colours.
 */
function Opcion({ texto, marca }: { texto: string; marca: ReturnType<typeof marcaDe> }) {
  if (marca === 'correcta') return <Text strong tone="success">{`✓ ${texto}`}</Text>;
  if (marca === 'fallada') return <Text tone="danger" style={styles.struck}>{`✗ ${texto}`}</Text>;
  return <Text tone="muted">{`• ${texto}`}</Text>;
}

const styles = StyleSheet.create({
  item: {
    gap: space.m,
    paddingVertical: space.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: slate[300],
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  options: { gap: space.s },
  struck: { textDecorationLine: 'line-through' },
});
