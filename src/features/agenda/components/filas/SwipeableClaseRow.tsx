import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useArrastre } from '@/shared/hooks/useArrastre';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';
import { radius, signal, space, tone } from '@/shared/ui/theme/tokens';

const TOPE = 88;
const UMBRAL = 56;

interface SwipeableClaseRowProps {
  children: ReactNode;
  onFirmar: () => void;
  /** A swipe to the right goes on with the closing in place of signing. */
  continua?: boolean;
  onCancelar: () => void;
  disabledFirmar?: boolean;
  disabledCancelar?: boolean;
  disabled?: boolean;
}

/** A row that is swiped to the right to sign and to the left to cancel. With neither allowed it takes no swipe. */
export function SwipeableClaseRow(props: SwipeableClaseRowProps) {
  const { children, onFirmar, continua, onCancelar, disabledFirmar, disabledCancelar, disabled } = props;
  const [x] = useState(() => new Animated.Value(0));
  const derecha = disabled || disabledFirmar ? 0 : TOPE;
  const izquierda = disabled || disabledCancelar ? 0 : -TOPE;
  const limitar = (dx: number) => Math.min(derecha, Math.max(izquierda, dx));

  const volver = (accion?: () => void) =>
    Animated.spring(x, {
      toValue: 0,
      useNativeDriver,
      ...(accion ? { speed: 40, overshootClamping: true } : { bounciness: 4 }),
    }).start(() => accion?.());

  const handlers = useArrastre({
    reclama: ({ dx, dy }) => derecha !== izquierda && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onMover: ({ dx }) => x.setValue(limitar(dx)),
    onSoltar: ({ dx }) =>
      volver(limitar(dx) > UMBRAL ? onFirmar : limitar(dx) < -UMBRAL ? onCancelar : undefined),
    onCancelar: () => volver(),
  });

  const visible = (inputRange: number[], outputRange: number[]) => ({
    opacity: x.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }),
  });
  return (
    <View style={styles.frame} {...handlers}>
      <Animated.View aria-hidden style={[styles.panel, styles.sign, visible([0, UMBRAL, TOPE], [0, 0.5, 1])]}>
        <Icono name={continua ? 'arrow-right' : 'edit-3'} color={tone.white} />
        <Text variant="caption" strong tone="white" allowFontScaling={false}>
          {continua ? 'CONTINUAR' : 'FIRMAR'}
        </Text>
      </Animated.View>
      <Animated.View
        aria-hidden
        style={[styles.panel, styles.cancel, visible([-TOPE, -UMBRAL, 0], [1, 0.5, 0])]}
      >
        <Icono name="x-circle" color={tone.white} />
        <Text variant="caption" strong tone="white" allowFontScaling={false}>
          CANCELAR
        </Text>
      </Animated.View>
      <Animated.View style={{ transform: [{ translateX: x }] }}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { userSelect: 'none' },
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    width: TOPE,
    borderRadius: radius.m,
  },
  sign: { left: 0, backgroundColor: signal.good },
  cancel: { right: 0, backgroundColor: signal.bad },
});
