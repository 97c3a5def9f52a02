import { useState } from 'react';
import { Animated } from 'react-native';

import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import type { AlDesplazar } from '../../components/dia/ListaDia';

/** Moves the floating button out of the way while the list scrolls. */
export function useBotonAgendar() {
  const [x] = useState(() => new Animated.Value(0));
  const apartar = () => Animated.timing(x, { toValue: 90, duration: 160, useNativeDriver }).start();
  const traer = () => Animated.timing(x, { toValue: 0, duration: 220, useNativeDriver }).start();
  const alDesplazar: AlDesplazar = {
    onScrollBeginDrag: apartar,
    onMomentumScrollBegin: apartar,
    onScrollEndDrag: traer,
    onMomentumScrollEnd: traer,
  };
  return { x, alDesplazar };
}
