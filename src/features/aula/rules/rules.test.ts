/*
 * Pins down small rules of the classroom area: the addresses of pictures and videos, the topic of
 * the question bank and the text for a refused mark.
 */
import { ApiError } from '@/shared/api/ApiError';

import type { PiezaTema } from '../services/aprende';
import { aulaTemaIdDe } from './aulaTemaIdDe';
import { aprendeVideoUri, aulaImageUri } from './direcciones';
import { mensajeErrorMarca } from './mensajeErrorMarca';

jest.mock('@/shared/api/env', () => ({ ENV: { API_BASE_URL: 'https://faro.test/api/' } }));

// A relative path hangs from the host, not from /api/, with or without its leading slash; complete
// addresses and data URIs stay as they are.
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
  // With 0 counting as no topic, the pieces are searched: the first has no config, the second's
  // list starts with something that is no number and is passed over, so the answer is 9 and not 4.
  expect(aulaTemaIdDe({ aula_tema_id: 0, piezas })).toBe(9);
  expect(aulaTemaIdDe({ piezas: [pieza()] })).toBeNull();
});

it.each([
  [404, 'no_manual', 'Este paso se marca solo al completarlo.'],
  [404, 'otro', 'Esto ya no está disponible.'],
  [500, 'otro', 'No se pudo guardar. Inténtalo de nuevo.'],
])('explains a mark refused with %s %s', (status, error, texto) =>
  expect(mensajeErrorMarca(new ApiError('x', { status, headers: {}, body: { error } }))).toBe(texto),
);
