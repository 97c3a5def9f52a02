/*
 * Moves a number one step at a time between two limits. The value belongs to the parent: a press
 * only reports the next number, and the figure changes when the new `valor` and `texto` come back.
 */
import { StyleSheet, View } from 'react-native';

import { BotonIcono } from '@/shared/ui/basics/BotonIcono';
import { Text } from '@/shared/ui/basics/Text';
import { useApagado } from '@/shared/ui/forms/Quieto';
import { radius, slate } from '@/shared/ui/theme/tokens';

interface StepperProps {
  /**
   * Expected within `min` and `max`, both inclusive. With limits 1 and 50, a value of 1 disables
   * "Menos" and "Más" reports 2.
   */
  valor: number;
  min: number;
  max: number;
  /** The value in words. */
  texto: string;
  onChange: (valor: number) => void;
}

export function Stepper({ valor, min, max, texto, onChange }: StepperProps) {
  // Lets the surrounding form switch off both buttons, whatever the value, without a prop for it.
  const off = useApagado();
  return (
    <View style={styles.marco}>
      <BotonIcono
        icon="minus"
        label="Menos"
        disabled={off || valor <= min}
        onPress={() => onChange(valor - 1)}
      />
      <Text strong figures accessibilityLiveRegion="polite" style={styles.texto}>
        {texto}
      </Text>
      <BotonIcono
        icon="plus"
        label="Más"
        disabled={off || valor >= max}
        onPress={() => onChange(valor + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  marco: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: slate[300],
    borderRadius: radius.s,
  },
  // The buttons stay under the finger when the figure grows.
  texto: { minWidth: 92, textAlign: 'center' },
});
