/*
 * Table test of how chosen amounts compare with a remainder, and of which outcomes may be
 * confirmed.
 */
import { evaluarSeleccion, puedeConfirmar } from './seleccionConciliar';

// Several rows sit on a limit: 50.01 left may still be confirmed, 50.02 may not. For 1.005 the
// result is 1, because 1.005 * 100 falls just below 100.5.
test.each([
  [-120.5, [120.5], 'ok', 0, true],
  [100, [99.99], 'ok', 0, true],
  [100, [100.01], 'ok', 0, true],
  [100, [33.33, 33.33, 33.33], 'ok', 0, true],
  [0.3, [0.1, 0.2], 'ok', 0, true],
  [100, [-30, 70], 'ok', 0, true],
  [100, [99.98], 'diferencia', 0.02, true],
  [100, [49.99], 'diferencia', 50.01, true],
  [100, [49.98], 'diferencia_excesiva', 50.02, false],
  [100, [60, 40.02], 'excede', -0.02, false],
  [1.005, [], 'vacia', 1, false],
  [0, [], 'vacia', 0, false],
])('of %d, choosing %j is "%s" and leaves %d', (restante, seleccion, tipo, queda, confirmable) => {
  const evaluacion = evaluarSeleccion({ restante, seleccion });
  expect(evaluacion).toMatchObject({ tipo, queda });
  expect(puedeConfirmar(evaluacion)).toBe(confirmable);
});
