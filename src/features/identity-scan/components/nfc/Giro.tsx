/*
 * Spins an SVG ring around children that stand still, because only the ring sits in the rotating
 * layer. One value runs from 0 to 1 and is mapped to an angle.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { accent, slate } from '@/shared/ui/theme/tokens';

/**
 * The view box and circles below are drawn for 176: radius 84 plus half the stroke of 6 gives 87,
 * within the 88 available. The dashes, 120 + 408 = 528, match the circumference (2π × 84 ≈ 527.8),
 * so a single arc shows.
 */
const DIAMETRO = 176;

/** A ring that turns around what it stands for. */
export function Giro({ children }: { children: ReactNode }) {
  const [vuelta] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Linear easing, and 360° looking the same as 0°, hide the restart of each turn.
    const giro = Animated.loop(
      Animated.timing(vuelta, {
        toValue: 1,
        duration: 1400,
        easing: Easing.linear,
        // The phone turns it by itself, however busy the script is with the card.
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    giro.start();
    return () => giro.stop();
  }, [vuelta]);

  const rotate = vuelta.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View style={styles.marco} role="progressbar" aria-label="Leyendo">
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
        <Svg width={DIAMETRO} height={DIAMETRO} viewBox="0 0 176 176" fill="none" strokeWidth={6}>
          <Circle cx={88} cy={88} r={84} stroke={slate[200]} />
          <Circle cx={88} cy={88} r={84} stroke={accent} strokeDasharray="120 408" strokeLinecap="round" />
        </Svg>
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  marco: { width: DIAMETRO, height: DIAMETRO, alignItems: 'center', justifyContent: 'center' },
});
