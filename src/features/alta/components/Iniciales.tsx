/*
 * Draws what `iniciales` makes of a name in a circle, with text and background in matching tones.
 */
import { StyleSheet, View } from 'react-native';

import { iniciales } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { tone, touchTarget } from '@/shared/ui/theme/tokens';

/**
 * The keys are the allowed values of `color` and also go to `Text` as its tone, so a new key must
 * be a tone too.
 */
const FONDO = { accent: tone.navySoft, success: tone.successSoft };

/** A person's initials in a round badge. */
export const Iniciales = ({ nombre, color }: { nombre?: string | null; color: keyof typeof FONDO }) => (
  <View style={[styles.circulo, { backgroundColor: FONDO[color] }]}>
    <Text strong tone={color}>
      {iniciales(nombre)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  circulo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchTarget,
    height: touchTarget,
    borderRadius: touchTarget / 2,
  },
});
