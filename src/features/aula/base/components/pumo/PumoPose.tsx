/*
 * Shows the mascot's picture for a pose and makes it hop. The effect and a tap both call `saltar`,
 * which moves one animated height that the picture follows.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable } from 'react-native';

import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import type { Pose } from '../../rules/progreso';

/**
 * Keyed by pose, so a new `Pose` needs a picture here.
 */
const PICTURES = {
  celebrar: require('@assets/images/pumo/pumo-celebrar.png'),
  racha: require('@assets/images/pumo/pumo-racha.png'),
  idle: require('@assets/images/pumo/pumo-idle.png'),
};

function saltar(altura: Animated.Value) {
  const a = (toValue: number, duration: number, easing: (value: number) => number) =>
    Animated.timing(altura, { toValue, duration, easing, useNativeDriver });
  const arriba = Easing.out(Easing.quad);
  const abajo = Easing.in(Easing.quad);
  // Negative is up: 14 up and back, then 5 up and back, in 160 + 160 + 100 + 100 = 520 ms.
  Animated.sequence([a(-14, 160, arriba), a(0, 160, abajo), a(-5, 100, arriba), a(0, 100, abajo)]).start();
}

/** The mascot as the day goes. He jumps when his mood changes, and when somebody pats him. */
export function PumoPose({ pose }: { pose: Pose }) {
  const [altura] = useState(() => new Animated.Value(0));

  // Effects also run on mount, so he hops when he first appears.
  useEffect(() => saltar(altura), [altura, pose]);

  return (
    <Pressable onPress={() => saltar(altura)} accessible={false} tabIndex={-1} aria-hidden>
      <Animated.Image
        source={PICTURES[pose]}
        resizeMode="contain"
        style={{ width: 120, height: 120, transform: [{ translateY: altura }] }}
      />
    </Pressable>
  );
}
