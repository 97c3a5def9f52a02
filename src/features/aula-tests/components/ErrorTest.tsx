/*
 * Shows a failure around a test as a message with a button back and, if `onReintentar` is given,
 * one to try again. It keeps no state and decides nothing itself: both buttons just run the
 * caller's handlers.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/Button';
import { Mensaje } from '@/shared/ui/Mensaje';
import { Pantalla } from '@/shared/ui/Pantalla';
import { space } from '@/shared/ui/tokens';

interface ErrorTestProps {
  /**
   * Becomes the title of the message, while `nota` is its body.
   */
  texto: string;
  /** What became of the student's work. */
  nota?: string;
  onVolver: () => void;
  /** Only where something can be sent again. */
  onReintentar?: () => void;
}

export const ErrorTest = ({ texto, nota, onVolver, onReintentar }: ErrorTestProps) => (
  <Pantalla>
    <Mensaje icon="alert-circle" titulo={texto} texto={nota}>
      <View style={styles.buttons}>
        <Button variant="outline" onPress={onVolver}>
          Volver
        </Button>
        {onReintentar ? <Button onPress={onReintentar}>Reintentar</Button> : null}
      </View>
    </Mensaje>
  </Pantalla>
);

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: space.m } });
