import { Pressable, StyleSheet } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { space, tone } from '@/shared/ui/theme/tokens';

import { AMBAR } from './colores';

interface BotonFirmarProps {
  texto: string;
  /** The camera advises it. */
  resaltado: boolean;
  onPress: () => void;
}

/** Light, unlike a `Button`: it has to stand out from whatever the camera sees. */
export const BotonFirmar = ({ texto, resaltado, onPress }: BotonFirmarProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.boton, resaltado && styles.resaltado, pressed && styles.pulsado]}
  >
    <Icono name="edit-3" size={20} color={tone.ink} />
    <Text variant="headline" maxFontSizeMultiplier={1.3} style={styles.texto}>
      {texto}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  boton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 56,
    paddingHorizontal: space.xl,
    borderWidth: 3,
    borderColor: tone.white,
    borderRadius: 28,
    backgroundColor: tone.white,
  },
  resaltado: { borderColor: tone.warning, backgroundColor: AMBAR },
  pulsado: { opacity: 0.7 },
  texto: { flexShrink: 1 },
});
