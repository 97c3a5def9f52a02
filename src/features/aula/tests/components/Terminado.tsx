/*
 * Puts the result card at the head of a list and the questions of the attempt below it as its
 * rows, with one button in the footer to leave. The page's own scrolling is turned off because the
 * list scrolls by itself.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { space } from '@/shared/ui/theme/tokens';

import type { Intento, Resultado } from '../rules/intento';
import { ResultadoTest } from './ResultadoTest';
import { RevisionPregunta } from './RevisionPregunta';

interface TerminadoProps {
  /**
   * Its preguntas and respuestas run in parallel: row 0 is shown as question 1 with the answer at
   * position 0, and a missing answer is passed on as null. The list's keys come from orden, which
   * must therefore differ between questions.
   */
  intento: Intento;
  resultado: Resultado;
  evaluacion: boolean;
  /** Whether a course topic opened the test, and waits for the student to come back. */
  deCurso: boolean;
  onSalir: () => void;
}

/** The result and, below it, every question to learn from. */
export const Terminado = ({ intento, resultado, evaluacion, deCurso, onSalir }: TerminadoProps) => (
  <Pantalla
    scroll={false}
    footer={
      <Button size="lg" fullWidth onPress={onSalir}>
        {deCurso ? 'Volver al tema' : 'Terminar'}
      </Button>
    }
  >
    <Lista
      data={intento.preguntas}
      keyExtractor={(pregunta) => String(pregunta.orden)}
      ListHeaderComponent={
        <View style={styles.header}>
          <ResultadoTest resultado={resultado} evaluacion={evaluacion} />
          <TituloSeccion capitals>Revisión</TituloSeccion>
        </View>
      }
      renderItem={({ item, index }) => (
        <RevisionPregunta numero={index + 1} pregunta={item} respuesta={intento.respuestas[index] ?? null} />
      )}
    />
  </Pantalla>
);

const styles = StyleSheet.create({
  header: { gap: space.xl, paddingVertical: space.m },
});
