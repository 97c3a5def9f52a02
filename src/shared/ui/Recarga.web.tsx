/*
 * Wraps its children in a frame that follows the pointer and shows a refresh button near the top
 * edge. The button is seen while the pointer is near or a refresh is running; during the refresh
 * it shows a spinner and takes no press.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, type RefreshControlProps, StyleSheet, View } from 'react-native';

import { Icono } from './Icono';
import { accent, tone } from './tokens';

/**
 * Measured down from the frame's top edge, in the browser's pixels.
 */
const NEAR = 72;

/** A browser cannot be pulled down: a button comes out where the finger would pull, near the upper edge. */
export function Recarga({ refreshing, onRefresh, children, style }: RefreshControlProps) {
  const [near, setNear] = useState(false);
  return (
    <View
      style={style}
      onPointerMove={({ nativeEvent, currentTarget }) => {
        const frame = currentTarget as unknown as HTMLElement;
        // The pointer's height counts from the window's top, so the frame's own top is taken off:
        // with the frame at 100, a pointer at 150 is 50 away and brings the button out.
        setNear((nativeEvent as unknown as PointerEvent).clientY - frame.getBoundingClientRect().top < NEAR);
      }}
      onPointerLeave={() => setNear(false)}
    >
      {children}
      <Pressable
        onPress={() => onRefresh?.()}
        disabled={refreshing}
        accessibilityRole="button"
        accessibilityLabel="Actualizar"
        accessibilityState={{ busy: refreshing }}
        style={[styles.button, (near || refreshing) && styles.out]}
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
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: tone.white,
    boxShadow: '0 2px 8px rgba(15, 23, 42, 0.24)',
    opacity: 0,
  },
  out: { opacity: 1 },
});
