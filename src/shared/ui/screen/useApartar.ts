import { useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

import { useNativeDriver } from '../layers/useDeslizar';

/** What a scroll view tells of a finger that scrolls it. */
export type AlDesplazar = Pick<
  ScrollViewProps,
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd'
>;

/** Moves floating buttons out of the way while the content below them scrolls: `x` is for their `EsquinaFlotante`. */
export function useApartar() {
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
