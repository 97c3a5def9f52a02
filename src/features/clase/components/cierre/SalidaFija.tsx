/*
 * Shows the departure reading as a locked row that can still be pressed, for the case where it has
 * to be corrected.
 */
import { StyleSheet, View } from 'react-native';

import { Fila } from '@/shared/ui/basics/Fila';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { tone } from '@/shared/ui/theme/tokens';

import { cifraKm } from '../../rules/km';

/**
 * FormularioKm draws this row while salidaFija is true. It passes editarSalida as onPress and
 * disables the row while the form is being sent.
 */
interface SalidaFijaProps {
  km: number;
  disabled: boolean;
  onPress: () => void;
}

/** The departure as it was recorded when the class started. */
export const SalidaFija = ({ km, disabled, onPress }: SalidaFijaProps) => (
  <Fila
    label="Km de salida registrado al empezar la clase"
    hint="Tócalo para editarlo igualmente"
    disabled={disabled}
    onPress={onPress}
  >
    <Icono name="lock" size={18} color={tone.muted} />
    <View style={styles.textos}>
      <Text variant="headline" figures>
        {cifraKm(km)} km
      </Text>
      <Text variant="caption" tone="muted">
        registrada al empezar
      </Text>
    </View>
  </Fila>
);

const styles = StyleSheet.create({ textos: { flex: 1 } });
