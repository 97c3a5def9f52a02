/*
 * Draws one or two pill buttons in a wrapping row. The first dials the student's number through
 * llamar and is there only when a number is known; the second hands over to the caller's
 * onMensaje, since this component does not open WhatsApp itself. Both are drawn by one private
 * button, which takes its icon, text and spoken label from outside.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { Text } from '@/shared/ui/basics/Text';
import { llamar } from '@/shared/ui/feedback/llamar';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

interface ViaProps {
  icono: ReactNode;
  texto: string;
  /**
   * Read aloud in place of the visible text, which alone would not say what pressing does.
   */
  label: string;
  onPress: () => void;
}

const Via = ({ icono, texto, label, onPress }: ViaProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.via, pressed && styles.pulsada]}
  >
    {icono}
    <Text strong figures tone="success">
      {texto}
    </Text>
  </Pressable>
);

/** The ways to reach a student: a call where the phone is known, and always a message. */
export const ContactoAlumno = ({
  telefono,
  onMensaje,
}: {
  /**
   * Null, an empty text and one of only spaces all leave the call button out.
   */
  telefono: string | null;
  onMensaje: () => void;
}) => (
  <View style={styles.fila}>
    {telefono?.trim() ? (
      <Via
        icono={<Icono name="phone" size={16} color={tone.success} />}
        texto={telefono}
        label={`Llamar al ${telefono}`}
        onPress={() => llamar(telefono)}
      />
    ) : null}
    <Via
      icono={<IconoWhatsApp color={tone.success} />}
      texto="WhatsApp"
      label="WhatsApp con el alumno"
      onPress={onMensaje}
    />
  </View>
);

/**
 * A radius of half the minimum height gives round ends, and flexGrow shares out the row's width.
 */
const styles = StyleSheet.create({
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  via: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingHorizontal: space.s,
    borderRadius: touchTarget / 2,
    backgroundColor: tone.successSoft,
  },
  pulsada: { opacity: 0.7 },
});
