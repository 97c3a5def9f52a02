/*
 * Draws a messaging button whose colour, tick and spoken label depend on a single flag from the
 * parent. It keeps no state of its own and can still be pressed after sending, which is why the
 * label then offers to send again.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icono } from '@/shared/ui/basics/Icono';
import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { signal, slate, space, touchTarget } from '@/shared/ui/theme/tokens';

/** Sends the student the reminder of a class; grey, with a double check, once one was sent. */
export const BotonRecordatorio = ({ enviado, onPress }: { enviado: boolean; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={
      enviado ? 'Recordatorio enviado, reenviar por WhatsApp' : 'Enviar recordatorio por WhatsApp'
    }
    accessibilityHint="Envía al alumno el recordatorio de esta clase"
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <IconoWhatsApp size={26} color={enviado ? slate[400] : signal.good} />
    {enviado ? (
      <View style={styles.sent}>
        <Icono name="material:done-all" size={14} color={signal.good} />
      </View>
    ) : null}
  </Pressable>
);

/**
 * The tick is laid over the corner of the button, so the icon does not move when it appears.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: touchTarget,
    height: touchTarget,
    marginRight: space.xs,
  },
  pressed: { opacity: 0.6 },
  sent: { position: 'absolute', right: 0, bottom: 0 },
});
