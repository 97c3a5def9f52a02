/*
 * Draws the full-screen cover for an update that is being downloaded or is ready to apply. The
 * caller owns the phase, the fade and both actions, so the screen itself holds no update state;
 * lista changes the text and brings in the buttons. The logo keeps its own pulse and its own
 * fallback, apart from all that.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { space, tone } from '@/shared/ui/theme/tokens';

import { logoActualizacion } from './logoActualizacion';

interface PantallaActualizacionProps {
  /**
   * While this is false there are no buttons, so the user can neither apply nor postpone.
   */
  lista: boolean;
  aplicando: boolean;
  /**
   * Created by the caller, which fades it to 0 before it takes the screen away.
   */
  opacity: Animated.Value;
  aplicar: () => Promise<void>;
  posponer: () => void;
}

export function PantallaActualizacion({
  lista,
  aplicando,
  opacity,
  aplicar,
  posponer,
}: PantallaActualizacionProps) {
  return (
    <Animated.View style={[styles.screen, { opacity }]} accessibilityViewIsModal>
      <Logo />
      <Text tone="muted" accessibilityLiveRegion="polite">
        {lista ? 'Hay una versión nueva lista' : 'Descargando actualización…'}
      </Text>
      {lista ? (
        <View style={styles.actions}>
          <Button
            size="lg"
            fullWidth
            disabled={aplicando}
            accessibilityLabel="Actualizar la aplicación ahora"
            onPress={() => void aplicar()}
          >
            {aplicando ? 'Aplicando…' : 'Actualizar'}
          </Button>
          <Button
            variant="ghost"
            disabled={aplicando}
            accessibilityLabel="Actualizar más tarde"
            onPress={posponer}
          >
            Ahora no
          </Button>
        </View>
      ) : null}
    </Animated.View>
  );
}

/**
 * Once the source has failed, failed stays true until unmount, so an error from the fallback sets
 * the same value again and starts no loop.
 */
function Logo() {
  const [failed, setFailed] = useState(false);
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const half = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: 900,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver,
      });
    // Up and down take 900 ms each, so a cycle lasts 1.8 seconds and ends where it began, without
    // a jump. It repeats until the cleanup stops it.
    const animation = Animated.loop(Animated.sequence([half(1), half(0)]));
    animation.start();
    return () => animation.stop();
  }, [pulse]);

  // Both ranges follow the same pulse and stay in step: at 0.5 the opacity is 0.925 and the scale
  // 1.03.
  const between = (from: number, to: number) =>
    pulse.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Animated.Image
      source={failed ? logoActualizacion.fallback : logoActualizacion.source}
      onError={() => setFailed(true)}
      resizeMode="contain"
      style={[styles.logo, { opacity: between(0.85, 1), transform: [{ scale: between(1, 1.06) }] }]}
    />
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xl,
    padding: space.xl,
    backgroundColor: tone.white,
  },
  logo: { width: 230, height: 130 },
  actions: { alignItems: 'center', width: '100%', maxWidth: 320, gap: space.s },
});
