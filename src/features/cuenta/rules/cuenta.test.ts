import { etiquetaDeTipo, inicialDe, isVerticalSwipe, perfilVecino, swipeDirection } from './cuenta';

it.each([
  [{ name: '  inés ' }, 'I'],
  [{ name: '  ', email: ' ana@kovri.test' }, 'A'],
  [null, '?'],
])('the initial of %j is %s', (user, initial) => expect(inicialDe(user)).toBe(initial));

it('names an identity type, and shows an unknown one as it is', () => {
  expect(['superadmin', 'pro', 'gestor'].map(etiquetaDeTipo)).toEqual([
    'Administrador',
    'Profesional',
    'gestor',
  ]);
});

it.each([
  [[1, 2], 1, 1, 2],
  [[1, 2, 3], 3, 1, 1],
  [[1, 2, 3], 1, -1, 3],
  [[1, 2, 3], 9, 1, 2],
  [[1, 2, 3], 9, -1, 3],
  [[1], 1, 1, undefined],
  [[1], 9, 1, undefined],
  [[], 1, 1, undefined],
] as const)('of %j with %d active, %d leads to %s', (ids, activo, direction, vecino) => {
  const perfiles = ids.map((id) => ({ id }));
  expect(perfilVecino(perfiles, activo, direction)?.id).toBe(vecino);
});

it.each([
  [{ dx: 0, dy: 30 }, true, 1],
  [{ dx: 0, dy: -30 }, true, -1],
  [{ dx: 25, dy: 30 }, false, 1],
  [{ dx: 0, dy: 20 }, true, null],
  [{ dx: 0, dy: 14 }, false, null],
])('reads the movement %j', (movement, claimed, direction) => {
  expect([isVerticalSwipe(movement), swipeDirection(movement)]).toEqual([claimed, direction]);
});
