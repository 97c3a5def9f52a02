import { Pressable, StyleSheet } from 'react-native';

/** The staff's way out of the kiosk: unmarked, and held for three seconds, so that no student finds it by chance. */
export const EsquinaOculta = ({ onSalir }: { onSalir: () => void }) => (
  <Pressable style={styles.esquina} delayLongPress={3000} onLongPress={onSalir} aria-hidden tabIndex={-1} />
);

const styles = StyleSheet.create({
  esquina: { position: 'absolute', bottom: 0, left: 0, width: 64, height: 64, cursor: 'auto' },
});
