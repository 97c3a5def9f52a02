import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { Icono } from '../basics/Icono';
import { accent } from '../theme/tokens';

interface DisparadorProps {
  /** What it photographs, for whoever cannot see it. */
  label?: string;
  /** A photo is being taken or read: no other can be. */
  loading: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** The round shutter button of every camera. */
export function Disparador({ label = 'Hacer la foto', loading, disabled = false, onPress }: DisparadorProps) {
  const apagado = disabled || loading;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={loading}
      disabled={apagado}
      onPress={onPress}
      style={({ pressed }) => [styles.boton, (pressed || apagado) && styles.apagado]}
    >
      {loading ? (
        <ActivityIndicator size="large" color="#fff" />
      ) : (
        <Icono name="camera" size={30} color="#fff" />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  boton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 76,
    height: 76,
    borderWidth: 3,
    borderColor: '#fff',
    borderRadius: 38,
    backgroundColor: accent,
  },
  apagado: { opacity: 0.5 },
});
