/*
 * Holds two sheets of a test: one confirms finishing and tells how many questions are unanswered,
 * the other shows a hint. Neither keeps state; the parent decides through visible, and the buttons
 * only call back.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { space } from '@/shared/ui/theme/tokens';

import { type Respuestas, respondidas } from '../rules/intento';

interface HojaConfirmarProps {
  visible: boolean;
  /**
   * Has one entry per question, answered or not, since its length serves as the total.
   */
  respuestas: Respuestas;
  onCancelar: () => void;
  onFinalizar: () => void;
}

export function HojaConfirmar({ visible, respuestas, onCancelar, onFinalizar }: HojaConfirmarProps) {
  const hechas = respondidas(respuestas);
  // With 27 answered out of 30, 3 are left and the warning shows; at 0 it is left out. Finishing
  // stays possible either way.
  const faltan = respuestas.length - hechas;
  return (
    <Hoja
      visible={visible}
      onClose={onCancelar}
      title="¿Finalizar el test?"
      footer={
        <View style={styles.buttons}>
          <Button variant="outline" size="lg" style={styles.button} onPress={onCancelar}>
            Cancelar
          </Button>
          <Button size="lg" style={styles.button} onPress={onFinalizar}>
            Finalizar
          </Button>
        </View>
      }
    >
      <Text>{`Has respondido ${hechas} de ${respuestas.length} preguntas.`}</Text>
      {faltan > 0 ? <Text strong tone="warning">{`Quedan ${faltan} sin responder`}</Text> : null}
    </Hoja>
  );
}

interface HojaPistaProps {
  visible: boolean;
  pista: string | null;
  onClose: () => void;
}

export const HojaPista = ({ visible, pista, onClose }: HojaPistaProps) => (
  <Hoja
    visible={visible}
    onClose={onClose}
    title="Pista"
    footer={
      <Button size="lg" fullWidth onPress={onClose}>
        Entendido
      </Button>
    }
  >
    <Text>{pista ?? 'No hay pista disponible para esta pregunta. Repasa el enunciado con calma.'}</Text>
  </Hoja>
);

/**
 * Equal flex gives both buttons the same width whatever their words.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
