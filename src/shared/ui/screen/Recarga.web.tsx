import { useState } from 'react';
import {
  ActivityIndicator,
  type PointerEvent,
  Pressable,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

import { Icono } from '../basics/Icono';
import { useAccent } from '../theme/Accent';
import { tone } from '../theme/tokens';

const SIZE = 36;

/**
 * A browser cannot be pulled down: a button comes out of the middle of the upper edge when the mouse touches that, or
 * the focus gets there. At other times it lets clicks through to what lies below it.
 */
export function Recarga({ refreshing, onRefresh, children, style }: RefreshControlProps) {
  const [near, setNear] = useState(false);
  const [focused, setFocused] = useState(false);
  const accent = useAccent();
  const inUse = near || focused;

  function follow({ nativeEvent, currentTarget }: PointerEvent) {
    const { clientX, clientY } = nativeEvent as unknown as MouseEvent;
    const { left, top, width } = (currentTarget as unknown as HTMLElement).getBoundingClientRect();
    const aside = Math.abs(clientX - left - width / 2);
    const below = clientY - top;
    setNear((below < 10 && aside < 2 * SIZE) || (near && below < SIZE + 10 && aside < SIZE));
  }

  return (
    <View style={style} onPointerMove={follow} onPointerLeave={() => setNear(false)}>
      {children}
      <Pressable
        onPress={() => onRefresh?.()}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        disabled={refreshing}
        accessibilityRole="button"
        accessibilityLabel="Actualizar"
        accessibilityState={{ busy: refreshing }}
        style={[styles.button, !inUse && styles.through, !inUse && !refreshing && styles.away]}
      >
        {refreshing ? (
          <ActivityIndicator size="small" color={accent} />
        ) : (
          <Icono name="refresh-cw" size={18} color={accent} />
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: tone.white,
    boxShadow: '0 2px 8px rgba(15, 23, 42, 0.24)',
  },
  through: { pointerEvents: 'none' },
  away: { opacity: 0 },
});
