import { Image, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { radius, slate } from '@/shared/ui/theme/tokens';

interface RetratoProps {
  uri?: string;
  ancho: number;
  label?: string;
}

/** The photo of a document's holder. A figure stands for one that is missing or that the phone cannot draw. */
export const Retrato = ({ uri, ancho, label = 'Foto del titular' }: RetratoProps) => (
  <View style={[styles.marco, { width: ancho, height: ancho * 1.25 }]}>
    <Icono name="user" size={32} color={slate[400]} />
    {uri ? <Image source={{ uri }} style={StyleSheet.absoluteFill} resizeMode="cover" alt={label} /> : null}
  </View>
);

const styles = StyleSheet.create({
  marco: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: slate[100],
  },
});
