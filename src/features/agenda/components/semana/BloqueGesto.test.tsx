/*
 * Plays scripted touches on a `BloqueGesto` and compares what it reports, in order. The block's
 * callbacks push words into `sucesos`; `tocar` puts the finger down and returns a player that
 * takes the steps one by one. Fake timers make the waits instant, and `Date.now()` in the events
 * moves along with them.
 */
import { act, render, screen } from '@testing-library/react-native';

import { BloqueGesto } from './BloqueGesto';

let sucesos: string[];

beforeEach(() => {
  jest.useFakeTimers();
  sucesos = [];
});
afterEach(() => jest.useRealTimers());

/**
 * The steps of 50 and 15 decide the snapped offsets expected below. `nombre` marks which render's
 * `onSoltar` was called.
 */
const bloque = (arrastrable: boolean, nombre = '') => (
  <BloqueGesto
    arrastrable={arrastrable}
    pasoX={50}
    pasoY={15}
    label="9 Lucía"
    onTap={() => sucesos.push('tap')}
    onMenu={() => sucesos.push('menu')}
    onLevantar={(arriba) => sucesos.push(arriba ? 'arriba' : 'abajo')}
    onSoltar={(dx, dy) => sucesos.push(`${nombre}${dx},${dy}`)}
  >
    {null}
  </BloqueGesto>
);

/** A wait in ms, a move to so far from where the finger came down, or the end of the touch. */
type Paso = number | [dx: number, dy: number] | 'suelta' | 'quitado';

/** Plays the responder system's part between the block's frame and the pressable in it. */
function tocar() {
  // The props are read anew at each call, so a step after a render reaches the latest handlers.
  const marco = () => screen.root.props;
  const boton = () => screen.getByRole('button').props;
  let [pageX, pageY] = [0, 0];
  // Whoever holds the touch: the pressable at first, the frame once it has claimed a move.
  let dueno = boton;
  const evento = () => ({
    persist() {},
    currentTarget: { measure() {} },
    nativeEvent: { pageX, pageY, timestamp: Date.now(), touches: [{ pageX, pageY }] },
  });
  act(() => {
    marco().onStartShouldSetResponderCapture(evento());
    boton().onResponderGrant(evento());
  });

  function mover([dx, dy]: [number, number]) {
    [pageX, pageY] = [dx, dy];
    // The frame is asked before the pressable loses the touch. That order matters: the claim turns
    // a lifted block into a dragged one, so the press out that follows does not put it down.
    if (dueno === boton && marco().onMoveShouldSetResponder(evento())) {
      boton().onResponderTerminate(evento());
      dueno = marco;
    }
    // The move that won the claim is also delivered to the new owner.
    dueno().onResponderMove(evento());
  }

  return (paso: Paso) =>
    act(() => {
      if (typeof paso === 'number') jest.advanceTimersByTime(paso);
      else if (paso === 'suelta') dueno().onResponderRelease(evento());
      else if (paso === 'quitado') dueno().onResponderTerminate(evento());
      else mover(paso);
    });
}

// Drops round to the nearest step: -76 is 1.52 steps of 50 and gives -100, 38 is 2.53 steps of 15
// and gives 45, while 24 and 37 fall back to 0 and 30.
test.each<[string, boolean, Paso[], string]>([
  ['a tap', true, [100, 'suelta'], 'tap'],
  ['a lift put down in place', true, [300, 'suelta'], 'arriba abajo menu'],
  ['a lift with a trembling finger', true, [[3, 0], 300, [0, 12], 'suelta'], 'arriba abajo menu'],
  ['a drop short of half a step', true, [300, [0, 5], [24, 37], 'suelta'], 'arriba abajo 0,30'],
  ['a drop past half a step', true, [300, [-76, 38], 'suelta'], 'arriba abajo -100,45'],
  ['a scroll', true, [100, [0, 13], 400, [0, 60], 'quitado'], ''],
  ['a swipe that takes the touch at once', true, [10, 'quitado'], ''],
  ['a drag that the system takes away', true, [300, [0, 40], 'quitado'], 'arriba abajo'],
  ['a long press on a block that stays', false, [300, [0, 5], 'suelta'], 'menu'],
])('%s', (_gesto, arrastrable, pasos, esperado) => {
  // The extra 1000 ms at the end lets leftover timers fire, so a late report would spoil the
  // comparison.
  render(bloque(arrastrable));
  [...pasos, 1000].forEach(tocar());
  expect(sucesos.join(' ')).toBe(esperado);
});

// The second render comes between the move and the release; the prefix in the last report proves
// that its callback was used, and the 30 that the drag was kept.
test('a drag outlives a render, and reports to the latest one', () => {
  render(bloque(true));
  const paso = tocar();
  paso(300);
  paso([0, 30]);
  screen.rerender(bloque(true, 'nuevo '));
  paso('suelta');
  expect(sucesos.at(-1)).toBe('nuevo 0,30');
});
