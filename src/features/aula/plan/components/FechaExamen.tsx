import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Campo } from '@/shared/ui/forms/Campo';
import { space } from '@/shared/ui/theme/tokens';

interface FechaExamenProps {
  valor: string;
  error: boolean;
  onCambiar: (texto: string) => void;
  onContinuar: () => void;
}

export const FechaExamen = ({ valor, error, onCambiar, onContinuar }: FechaExamenProps) => (
  <View style={styles.box}>
    <Campo
      label="¿Cuándo es tu examen?"
      placeholder="DD/MM/AAAA"
      keyboardType="numbers-and-punctuation"
      maxLength={10}
      value={valor}
      error={error ? 'Pon una fecha válida (DD/MM/AAAA).' : null}
      onChangeText={onCambiar}
      onSubmitEditing={onContinuar}
    />
    <Button size="lg" fullWidth onPress={onContinuar}>
      Continuar
    </Button>
  </View>
);

const styles = StyleSheet.create({ box: { gap: space.m } });
