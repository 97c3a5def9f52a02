import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, Platform, useWindowDimensions } from 'react-native';

import { useMenosMovimiento } from '../theme/useMenosMovimiento';

const DURATION_MS = 200;
const LEAST_WAY = 320;

export const useNativeDriver = Platform.OS !== 'web';

/**
 * Slides a panel in from below the screen and out again. `open` stays true until it has slid out; `progress` runs
 * from 0 (gone) to 1 (in place).
 */
export function useDeslizar(visible: boolean, onGone?: () => void, fade = false) {
  const less = useMenosMovimiento();
  const screen = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const [open, setOpen] = useState(visible);
  const [height, setHeight] = useState(0);
  const [arrived, setArrived] = useState(false);
  if (visible && !open) setOpen(true);

  const gone = useEffectEvent(() => {
    progress.setValue(0);
    setOpen(false);
    onGone?.();
  });

  // Only once it is really gone: one that opens again in that very moment is still there, and is not measured anew.
  useEffect(() => (open ? () => setHeight(0) : undefined), [open]);

  const drawn = height > 0;
  useEffect(() => {
    if (!open || (visible && !drawn)) return;
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: drawn ? DURATION_MS : 0,
      easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver,
    });
    animation.start(({ finished }) => {
      setArrived(visible);
      if (finished && !visible) gone();
    });
    return () => animation.stop();
  }, [open, visible, drawn, progress]);

  // Until it is measured it waits below the screen, whatever its height.
  const way = drawn ? Math.max(LEAST_WAY, height) : screen.height;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [way, 0] });
  return {
    open,
    /** On a busy phone the way in can begin late, and outlast any fixed wait. */
    moving: !visible || !arrived,
    progress,
    way,
    onLayout: (event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height),
    /** The panel's style: it fades where it stands for whoever wants less motion. */
    slide: less || fade ? { opacity: progress } : { transform: [{ translateY }] },
  };
}
