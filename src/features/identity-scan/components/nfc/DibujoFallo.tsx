/*
 * Draws a given icon in the danger colour, centred on a soft badge; a radius of 40 on an 80-point
 * square makes the badge a full circle.
 */
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';
import { tone } from '@/shared/ui/theme/tokens';

export const DibujoFallo = ({ icon }: { icon: NombreIcono }) => (
  <View style={styles.fallo}>
    <Icono name={icon} size={36} color={tone.danger} />
  </View>
);

const styles = StyleSheet.create({
  fallo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: tone.dangerSoft,
  },
});
