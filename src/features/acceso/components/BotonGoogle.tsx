/*
 * Draws the Google sign-in button and leaves the sign-in itself to its parent. Nothing is kept
 * here: the props decide what it shows and whether it can be pressed.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { radius, slate, space, tone } from '@/shared/ui/theme/tokens';

import { GoogleIcon } from './GoogleIcon';

interface BotonGoogleProps {
  /** The device has Google's services. */
  ready: boolean;
  /**
   * Swaps icon and text for a spinner. It does not block presses by itself, so the parent also
   * sets disabled.
   */
  busy: boolean;
  /**
   * Blocks presses without dimming; only a device that is not ready shows the button at half
   * opacity.
   */
  disabled: boolean;
  onPress: () => void;
}

export function BotonGoogle({ ready, busy, disabled, onPress }: BotonGoogleProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Continuar con Google"
      aria-busy={busy}
      disabled={disabled || !ready}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed, !ready && styles.dimmed]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={tone.muted} />
      ) : (
        <>
          <GoogleIcon />
          <Text variant="headline" style={styles.label}>
            Continuar con Google
          </Text>
        </>
      )}
    </Pressable>
  );
}

/**
 * The height is a minimum and the label may shrink, so larger text wraps instead of being cut off.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: slate[300],
    borderRadius: radius.s,
    backgroundColor: tone.white,
  },
  label: { flexShrink: 1 },
  pressed: { backgroundColor: slate[50] },
  dimmed: { opacity: 0.5 },
});
