/*
 * Draws a progress bar whose filled part moves to each new percentage. One animated value lives as
 * long as the component; an effect drives it, and an interpolation turns it into a width.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

interface BarraProps {
  /** 0 to 100. */
  porcentaje: number;
  color: string;
  /** Of the track, below the filled part. */
  fondo?: string;
  label: string;
}

/** A bar that grows to its new length, so that progress is seen to happen. */
export function Barra({ porcentaje, color, fondo = '#e2e8f0', label }: BarraProps) {
  // Starts at 0, so the bar first grows from empty.
  const [largo] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Keeps the fill within the track: 130 becomes 100 and -5 becomes 0.
    const toValue = Math.min(100, Math.max(0, porcentaje));
    // The native driver cannot animate `width`, so this runs in JavaScript.
    const growth = Animated.timing(largo, {
      toValue,
      duration: 600,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    growth.start();
    // Stopping leaves the value where it is, and the next animation goes on from there.
    return () => growth.stop();
  }, [largo, porcentaje]);
  const width = largo.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={porcentaje}
      style={[styles.track, { backgroundColor: fondo }]}
    >
      <Animated.View style={[styles.done, { backgroundColor: color, width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 12, borderRadius: 6, overflow: 'hidden' },
  done: { height: '100%', borderRadius: 6 },
});
