/*
 * Checks how dragging one drum changes the odometer's number, and how a figure becomes seven
 * digits with its leading zeros dimmed.
 */
import { aplicarPasoDigito, cerosIzquierda, digitosDe, pasosDeArrastre, pxPorPasoDe } from './odometro';

// Place 1 needs 24 px a step, so -23 does nothing and -24 adds 10.
test.each([
  [345, 1, -23, 345],
  [345, 1, -24, 355],
  [345, 1, 47, 335],
  [345, 1, -240, 445],
  [300, 0, 12, 299],
  [345, 2, -96, 545],
  [345, 3, -191, 1345],
  [0, 0, 36, 0],
  [9_500_000, 6, -96, 9_999_999],
])('from %i, the drum of place %i moved by %i px gives %i', (base, lugar, dy, valor) => {
  expect(aplicarPasoDigito(base, lugar, pasosDeArrastre(dy, pxPorPasoDe(lugar)))).toBe(valor);
});

test.each([
  ['', '0000000', 6],
  ['84010.9', '0084010', 2],
  ['123456789', '9999999', 0],
  ['x', '0000000', 6],
])('"%s" shows %s with %i dimmed', (cifra, digitos, apagados) => {
  expect([digitosDe(cifra).join(''), cerosIzquierda(digitosDe(cifra))]).toEqual([digitos, apagados]);
});
