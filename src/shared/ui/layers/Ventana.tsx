import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { KeyboardSpace } from '../screen/KeyboardSpace';
import { dimmed, radius, space, tone } from '../theme/tokens';
import { Capa } from './Capa';
import { useDeslizar } from './useDeslizar';

interface VentanaProps {
  visible: boolean;
  /** The user wants out: by the dimmed screen around it or the back action. */
  onClose: () => void;
  /** It has faded out: the moment to open a picker or scanner, which an iPhone would close along with it. */
  onClosed?: () => void;
  /** Names it for a screen reader. */
  label: string;
  /** False where a stray tap beside the card would cost what was typed in it. */
  backdropCloses?: boolean;
  children: ReactNode;
}

/** A small card in the middle of the dimmed screen, or of what the keyboard leaves of it. */
export function Ventana({
  visible,
  onClose,
  onClosed,
  label,
  backdropCloses = true,
  children,
}: VentanaProps) {
  const { open, progress, onLayout } = useDeslizar(visible, onClosed);
  return (
    <Capa visible={open} onBack={visible ? onClose : undefined} label={label}>
      <Animated.View style={[styles.backdrop, { opacity: progress }]}>
        <KeyboardSpace style={styles.fill}>
          <View style={styles.screen}>
            <Pressable
              style={StyleSheet.absoluteFill}
              onPress={onClose}
              disabled={!backdropCloses}
              aria-hidden
              tabIndex={-1}
            />
            <View style={styles.card} onLayout={onLayout} accessibilityViewIsModal>
              {children}
            </View>
          </View>
        </KeyboardSpace>
      </Animated.View>
    </Capa>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: dimmed },
  fill: { flex: 1 },
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.l,
  },
  card: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '100%',
    borderRadius: radius.l,
    backgroundColor: tone.white,
  },
});
