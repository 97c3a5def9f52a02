import { useLayoutEffect, useState } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';

/** How far the finger is from where it came down, and its sideways speed in points per ms. */
export interface Movimiento {
  dx: number;
  dy: number;
  vx: number;
}

interface Arrastre {
  /** Asks before the views inside do. */
  capture?: boolean;
  /** A finger has come down inside the view, whoever takes it. */
  onToque?: () => void;
  /** Asked at each move until it says yes. From then on the touch is given up to nobody. */
  reclama: (movimiento: Movimiento) => boolean;
  onInicio?: () => void;
  onMover: (movimiento: Movimiento) => void;
  onSoltar: (movimiento: Movimiento) => void;
  /** The system has taken the touch away. */
  onCancelar: () => void;
}

/** A finger that has rested for so long has no speed left. */
const REPOSO_MS = 100;

/** A browser ends a drag of the mouse with a click on what was dragged, which would open it. */
function sinClic() {
  if (Platform.OS !== 'web') return;
  const parar = (event: Event) => event.stopPropagation();
  window.addEventListener('click', parar, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', parar, { capture: true }));
}

function crearArrastre(primero: Arrastre) {
  let actual = primero;
  let origen = { x: 0, y: 0 };
  let ultimo = { x: 0, instante: 0, vx: 0 };

  // Not `PanResponder`: that counts from where it claims a touch, and a dropped block would fall short of the finger.
  function medir({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): Movimiento {
    const lapso = timestamp - ultimo.instante;
    if (pageX !== ultimo.x && lapso > 0)
      ultimo = { x: pageX, instante: timestamp, vx: (pageX - ultimo.x) / lapso };
    return { dx: pageX - origen.x, dy: pageY - origen.y, vx: lapso > REPOSO_MS ? 0 : ultimo.vx };
  }

  return {
    usar: (nuevo: Arrastre) => void (actual = nuevo),
    handlers: {
      onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
        if (nativeEvent.touches.length > 1) return false;
        origen = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        ultimo = { x: origen.x, instante: nativeEvent.timestamp, vx: 0 };
        actual.onToque?.();
        return false;
      },
      onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
        Boolean(actual.capture) && actual.reclama(medir(event)),
      onMoveShouldSetResponder: (event: GestureResponderEvent) =>
        !actual.capture && actual.reclama(medir(event)),
      onResponderGrant() {
        actual.onInicio?.();
        // On Android this keeps a scroll view from taking the touch away.
        return true;
      },
      onResponderMove: (event: GestureResponderEvent) => actual.onMover(medir(event)),
      onResponderRelease(event: GestureResponderEvent) {
        sinClic();
        actual.onSoltar(medir(event));
      },
      onResponderTerminationRequest: () => false,
      onResponderTerminate: () => actual.onCancelar(),
    },
  };
}

/** The touch handlers of a view that can be dragged. They are made once, and call what the latest render handed in. */
export function useArrastre(arrastre: Arrastre) {
  const [{ usar, handlers }] = useState(() => crearArrastre(arrastre));
  useLayoutEffect(() => usar(arrastre));
  return handlers;
}
