import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { slate } from '../theme/tokens';

interface BarraProps {
  /** 0 to 100. */
  percent: number;
  color: string;
  /** Of the track, below the filled part. */
  background?: string;
  label: string;
  /** What a screen reader counts, when that is not the percentage. */
  steps?: { now: number; max: number };
  thin?: boolean;
}

/** A bar that grows to its new length, so that progress is seen to happen. */
export function Barra({ percent, color, background = slate[200], label, steps, thin = false }: BarraProps) {
  const [length] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = Math.min(100, Math.max(0, percent));
    const growth = Animated.timing(length, {
      toValue,
      duration: 600,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    growth.start();
    return () => growth.stop();
  }, [length, percent]);
  const width = length.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={steps?.max ?? 100}
      aria-valuenow={steps?.now ?? percent}
      style={[styles.track, thin && styles.thin, { backgroundColor: background }]}
    >
      <Animated.View style={[styles.done, { backgroundColor: color, width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 12, borderRadius: 6, overflow: 'hidden' },
  thin: { height: 6 },
  done: { height: '100%', borderRadius: 6 },
});
