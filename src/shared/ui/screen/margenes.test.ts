import { alturaCubiertaPorTeclado } from './useAlturaTeclado';
import { paddingInferior } from './useMargenInferior';

it.each([
  [300, 1900, 2200, 308],
  [0, 1500, 2200, 708],
  [280.4, NaN, 2200, 288],
  [0.4, 0, 2000, 8],
  [-20, 0, 2000, 0],
  [0, 2000, 2000, 0],
  [Infinity, 2100, 2000, 0],
])('a keyboard %s high, with its top at %s of %s, covers %s', (height, screenY, alturaPantalla, covered) => {
  expect(alturaCubiertaPorTeclado({ height, screenY, alturaPantalla })).toBe(covered);
});

it.each([
  [34, 58],
  [-5, 24],
  [NaN, 24],
  [undefined, 24],
])('24 above an inset of %s is %s', (inset, padding) => {
  expect(paddingInferior(24, inset)).toBe(padding);
});
