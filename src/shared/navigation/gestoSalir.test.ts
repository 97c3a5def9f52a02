import { bloquearGestoSalir, debeSalir, esGestoHorizontal, gestoSalirBloqueado } from './gestoSalir';

it('stays locked until every holder has given back its own lock', () => {
  const [camara, visor] = [bloquearGestoSalir(), bloquearGestoSalir()];
  camara();
  camara();
  expect(gestoSalirBloqueado()).toBe(true);
  visor();
  expect(gestoSalirBloqueado()).toBe(false);
});

it.each([
  [26, 10, true],
  [-26, 10, true],
  [26, 11, false],
  [25, 0, false],
])('a movement of %i by %i is meant sideways: %s', (dx, dy, sideways) => {
  expect(esGestoHorizontal(dx, dy)).toBe(sideways);
});

it.each([
  [91, 0, true],
  [-31, -0.61, true],
  [30, 0.9, false],
  [90, 0.6, false],
])('a swipe of %i at %d leaves the screen: %s', (dx, vx, leaves) => {
  expect(debeSalir(dx, vx)).toBe(leaves);
});
