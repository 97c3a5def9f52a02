/*
 * Checks the pure address and topic rules with a mocked API base address, so the expected results
 * do not depend on the real environment.
 */
import type { PiezaTema } from '../services/aprende';
import { aulaTemaIdDe } from './aulaTemaIdDe';
import { aprendeVideoUri, aulaImageUri } from './direcciones';

// The base ends in "/api/" with a slash, so the cases below also cover the removal of that
// optional slash.
jest.mock('@/shared/api/env', () => ({ ENV: { API_BASE_URL: 'https://faro.test/api/' } }));

it.each([
  [null, null],
  ['', null],
  ['fotos/1.png', 'https://faro.test/fotos/1.png'],
  ['/fotos/1.png', 'https://faro.test/fotos/1.png'],
  ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
  ['https://otra.test/1.png', 'https://otra.test/1.png'],
])('finds the picture %s', (ruta, uri) => expect(aulaImageUri(ruta)).toBe(uri));

it('encodes the token of a video', () =>
  expect(aprendeVideoUri(4, 'a+b')).toBe('https://faro.test/api/aula/aprende/video/4?token=a%2Bb'));

it('finds the topic of the question bank', () => {
  const pieza = (config?: object) => ({ config }) as PiezaTema;
  const piezas = [pieza(), pieza({ tema_ids: ['x', 4] }), pieza({ tema_ids: [9] })];
  expect(aulaTemaIdDe({ aula_tema_id: 3, piezas })).toBe(3);
  // With 0 the answer comes from the pieces: 9 from the third, not 4 from the second, whose list
  // also holds a text.
  expect(aulaTemaIdDe({ aula_tema_id: 0, piezas })).toBe(9);
  expect(aulaTemaIdDe({ aula_tema_id: null, piezas: [pieza()] })).toBeNull();
});
