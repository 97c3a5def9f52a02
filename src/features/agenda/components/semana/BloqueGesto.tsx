import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { type Movimiento, useArrastre } from '@/shared/hooks/useArrastre';

const ESPERA_MS = 300;
const HOLGURA = 12;

interface BloqueGestoProps {
  arrastrable: boolean;
  /** The steps in which it moves; 0 lets it move freely on that axis. */
  pasoX?: number;
  pasoY?: number;
  label: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  onTap: () => void;
  /** A long press, or a lift that is put down in place. */
  onMenu: () => void;
  onLevantar: (levantado: boolean) => void;
  /** With the offsets snapped to the steps. */
  onSoltar: (dx: number, dy: number) => void;
}

/** "posado" is a block put down by a touch whose press is still to be reported, and is no tap. */
type Fase = 'quieto' | 'levantado' | 'arrastrado' | 'posado';

const ajustar = (valor: number, paso: number) => (paso ? Math.round(valor / paso) * paso : valor) || 0;

/**
 * A block that is tapped, or held until it lifts and then dragged. It claims a touch only at its first move after the
 * lift: until then the grid may scroll and the week may be swiped.
 */
export function BloqueGesto(props: BloqueGestoProps) {
  const {
    arrastrable,
    pasoX = 0,
    pasoY = 0,
    label,
    style,
    children,
    onTap,
    onMenu,
    onLevantar,
    onSoltar,
  } = props;
  const [offset] = useState(() => new Animated.ValueXY());
  const fase = useRef<Fase>('quieto');
  const movido = useRef(false);
  const espera = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(espera.current), []);

  function seguir({ dx, dy }: Movimiento) {
    if (Math.max(Math.abs(dx), Math.abs(dy)) > HOLGURA) movido.current = true;
    if (fase.current === 'arrastrado') offset.setValue({ x: ajustar(dx, pasoX), y: ajustar(dy, pasoY) });
  }

  function posar(despues: Fase) {
    fase.current = despues;
    offset.setValue({ x: 0, y: 0 });
    onLevantar(false);
  }

  const handlers = useArrastre({
    onToque() {
      movido.current = false;
    },
    reclama(movimiento) {
      if (fase.current === 'levantado') fase.current = 'arrastrado';
      seguir(movimiento);
      return fase.current === 'arrastrado';
    },
    onMover: seguir,
    onSoltar({ dx, dy }) {
      posar('quieto');
      if (movido.current) onSoltar(ajustar(dx, pasoX), ajustar(dy, pasoY));
      else onMenu();
    },
    onCancelar: () => posar('quieto'),
  });

  function alApretar() {
    clearTimeout(espera.current);
    fase.current = 'quieto';
    if (!arrastrable) return;
    espera.current = setTimeout(() => {
      if (movido.current) return;
      fase.current = 'levantado';
      onLevantar(true);
    }, ESPERA_MS);
  }

  function alDejar() {
    clearTimeout(espera.current);
    if (fase.current !== 'levantado') return;
    posar('posado');
    onMenu();
  }

  return (
    <Animated.View style={[style, { transform: offset.getTranslateTransform() }]} {...handlers}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityActions={[{ name: 'longpress' }]}
        onAccessibilityAction={onMenu}
        delayLongPress={ESPERA_MS}
        onPressIn={alApretar}
        onPressOut={alDejar}
        onPress={() => {
          if (fase.current === 'quieto') onTap();
        }}
        onLongPress={() => arrastrable || onMenu()}
        style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
      >
        {children}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pressed: { opacity: 0.8 },
});
