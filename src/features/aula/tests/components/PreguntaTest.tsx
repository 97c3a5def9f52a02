/*
 * Shows one question with its picture, if it has one, and its options as a radio group. Once the
 * question is corrected, each option gets its mark and the explanation follows below. The answer
 * is held by the parent: a press only sends the option's position up, and the new choice comes
 * back as respuesta.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { ALaVista } from '@/shared/ui/screen/Desplazable';
import { space } from '@/shared/ui/theme/tokens';

import { marcaDe } from '../rules/correccion';
import type { Pregunta } from '../rules/intento';
import { Explicacion } from './Explicacion';
import { FotoPregunta } from './FotoPregunta';
import { OpcionTest } from './OpcionTest';

interface PreguntaTestProps {
  pregunta: Pregunta;
  /**
   * Position in opciones, or null while unanswered. Position 0 is a real answer, so compare it
   * with === and never by truthiness.
   */
  respuesta: number | null;
  corregida: boolean;
  disabled: boolean;
  onResponder: (opcion: number) => void;
}

export function PreguntaTest({ pregunta, respuesta, corregida, disabled, onResponder }: PreguntaTestProps) {
  const { enunciado, imagen, opciones, explicacion } = pregunta;
  return (
    <>
      <Text variant="headline" accessibilityRole="header">
        {enunciado}
      </Text>
      {imagen ? <FotoPregunta ruta={imagen} alto={200} /> : null}
      <View style={styles.options} accessibilityRole="radiogroup" aria-label={enunciado}>
        {opciones.map(({ texto }, i) => (
          <OpcionTest
            key={i}
            texto={texto}
            elegida={respuesta === i}
            marca={corregida ? marcaDe(pregunta, respuesta, i) : null}
            disabled={disabled}
            onPress={() => onResponder(i)}
          />
        ))}
      </View>
      {corregida && explicacion ? (
        <ALaVista>
          <Explicacion texto={explicacion} />
        </ALaVista>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ options: { gap: space.m } });
