import { useRouter } from 'expo-router';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { IconoWhatsApp } from '@/shared/ui/basics/IconoWhatsApp';
import { signal, tone } from '@/shared/ui/theme/tokens';

import { useTotalNoLeidos } from '../queries';
import { Contador } from './Contador';

const SIZE = 56;

/** The round button that leads to the conversations and counts what is unread. `style` places it. */
export function MensajesFab({ style }: { style?: StyleProp<ViewStyle> }) {
  const router = useRouter();
  const total = useTotalNoLeidos();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={total > 0 ? `Mensajes, ${total} sin leer` : 'Mensajes'}
      onPress={() => router.push('/(app)/(profesor)/mensajes')}
      style={({ pressed }) => [styles.boton, pressed && styles.pulsado, style]}
    >
      <IconoWhatsApp size={32} color={tone.white} />
      {total > 0 ? <Contador style={styles.contador}>{total > 99 ? '99+' : total}</Contador> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  boton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: '#25D366',
    boxShadow: '0 4px 12px rgba(15, 23, 42, 0.24)',
  },
  pulsado: { opacity: 0.85 },
  contador: { position: 'absolute', top: -4, right: -4, backgroundColor: signal.bad },
});
