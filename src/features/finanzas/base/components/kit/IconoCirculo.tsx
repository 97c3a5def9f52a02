/*
 * Draws an icon in the middle of a filled circle. All measures follow from `size`: 40 gives a
 * circle 40 wide with a radius of 20 and an icon of 20.
 */
import { StyleSheet, View } from 'react-native';

import { Icono, type NombreIcono } from '@/shared/ui/basics/Icono';

interface IconoCirculoProps {
  icono: NombreIcono;
  color: string;
  fondo: string;
  size?: number;
}

/** The sign at the head of a row or a tile. */
export const IconoCirculo = ({ icono, color, fondo, size = 36 }: IconoCirculoProps) => (
  <View
    style={[styles.circulo, { width: size, height: size, borderRadius: size / 2, backgroundColor: fondo }]}
  >
    <Icono name={icono} size={size / 2} color={color} />
  </View>
);

const styles = StyleSheet.create({ circulo: { alignItems: 'center', justifyContent: 'center' } });
