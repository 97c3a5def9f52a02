/*
 * Shows an error with the ways out of it. The way back is there in every case, while the retry
 * button appears only if the caller passes onReintentar.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { signal, space } from '@/shared/ui/theme/tokens';

interface ErrorTestProps {
  texto: string;
  /** What became of the student's work. */
  nota?: string;
  /**
   * Required, so that the student can leave even when nothing can be sent again.
   */
  onVolver: () => void;
  /** Only where something can be sent again. */
  onReintentar?: () => void;
}

export const ErrorTest = ({ texto, nota, onVolver, onReintentar }: ErrorTestProps) => (
  <Pantalla>
    <Mensaje icon="alert-circle" color={signal.bad} title={texto} text={nota}>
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
