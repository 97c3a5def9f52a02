/*
 * Draws a floating pill with one button that applies a waiting update and one that dismisses it.
 * The hook's visible says whether the pill should be there, while drawn says whether it is
 * mounted; drawn lags behind on the way out so that the exit can be seen. One animated value
 * drives both the fade and the slide.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { space, tone, touchTarget } from '@/shared/ui/theme/tokens';

import { useAvisoUpdate } from './useAvisoUpdate';

/** Says at the top of every screen that a new version is ready. */
export function OtaPildoraUpdate() {
  const { top } = useSafeAreaInsets();
  const { visible, aplicando, aplicar, descartar } = useAvisoUpdate();
  const [drawn, setDrawn] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  // Set while rendering, so React renders again at once with the pill mounted; without the check
  // on drawn this would loop.
  if (visible && !drawn) setDrawn(true);

  useEffect(() => {
    if (!drawn) return;
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: 250,
      useNativeDriver,
    });
    // A stopped run reports finished as false. When visible turns true again in the middle of the
    // exit, the cleanup stops that run and the pill stays mounted.
    animation.start(({ finished }) => {
      if (finished && !visible) setDrawn(false);
    });
    return () => animation.stop();
  }, [drawn, visible, progress]);

  if (!drawn) return null;
  // At progress 0 the pill sits 60 above its place, at 0.5 it is 30 above and half transparent,
  // and at 1 it has arrived.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-60, 0] });
  return (
    <Animated.View
      style={[styles.pill, { top: top + space.s, opacity: progress, transform: [{ translateY }] }]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Hay novedades listas, tocar para actualizar la aplicación"
        disabled={aplicando}
        onPress={() => void aplicar()}
        style={styles.main}
      >
        <Icono name="download-cloud" size={18} color={tone.white} />
        <Text variant="caption" strong tone="white" maxFontSizeMultiplier={1.2}>
          {aplicando ? 'Aplicando…' : 'Novedades listas · Actualizar'}
        </Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Descartar el aviso de novedades"
        onPress={descartar}
        style={styles.close}
      >
        <Icono name="x" size={16} color={tone.white} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: touchTarget / 2,
    backgroundColor: tone.navy,
  },
  main: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touchTarget,
    paddingLeft: space.l,
  },
  close: { alignItems: 'center', justifyContent: 'center', width: touchTarget, minHeight: touchTarget },
});
