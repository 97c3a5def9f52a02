/*
 * Asks for the exam date in a typed field and leaves its value, its check and the next step to the
 * parent.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { CampoFechaEscrita } from '@/shared/ui/forms/CampoFechaEscrita';
import { space } from '@/shared/ui/theme/tokens';

interface FechaExamenProps {
  valor: string;
  error: boolean;
  /**
   * Receives the raw text, which may be a half-typed date.
   */
  onCambiar: (texto: string) => void;
  /**
   * Called by the keyboard's submit key as well as the button, so the parent must check the date
   * itself.
   */
  onContinuar: () => void;
}

export const FechaExamen = ({ valor, error, onCambiar, onContinuar }: FechaExamenProps) => (
  <View style={styles.box}>
    <CampoFechaEscrita
      label="¿Cuándo es tu examen?"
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
