/*
 * Checks traces projected into a box of 320 by 200 against whole pixels, the scale bar that
 * follows from each, and the wording of distances.
 */
import { distanciaLegible, escalaRedondaM, proyectar, type Traza } from './traza';

// prettier-ignore
test.each<[string, Traza, number[][], number]>([
  ['due north', [[40, -3], [40.01, -3]], [[160, 184], [160, 16]], 500],
  ['due east', [[40, -3], [40, -2.9]], [[16, 100], [304, 100]], 2000],
  // At 60° a degree of longitude is half as long as one of latitude.
  ['across a square', [[59.99, 0], [60.01, 0.04]], [[76, 184], [244, 16]], 1000],
  ['standing still', [[40, -3], [40, -3]], [[160, 100], [160, 100]], 50],
])('a trace %s', (_caso, traza, esperados, escala) => {
  // Due north, 0.01° is 1113 m over 168 px; a third of the usable width, 96 px, is then 636 m,
  // which rounds down to 500.
  const { puntos, pxPorMetro } = proyectar(traza, 320, 200);
  expect(puntos.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual(esperados);
  expect(escalaRedondaM(320, pxPorMetro)).toBe(escala);
});

test.each([
  [999, '999 m'],
  [1000, '1 km'],
  [2500, '2,5 km'],
  [10_040, '10 km'],
])('%i metres', (metros, texto) => expect(distanciaLegible(metros)).toBe(texto));
