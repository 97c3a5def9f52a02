/*
 * Checks that a code from the table decides the text before the status does, and that other codes
 * fall back on the status.
 */
import { ApiError } from '@/shared/api/ApiError';

import { mensajeErrorMarca } from './mensajeErrorMarca';

it.each([
  [404, 'no_manual', 'Este paso se marca solo al completarlo.'],
  [404, 'otro', 'Esto ya no está disponible.'],
  [500, 'otro', 'No se pudo guardar. Inténtalo de nuevo.'],
])('explains a mark refused with %s %s', (status, error, texto) =>
  expect(mensajeErrorMarca(new ApiError('x', { status, headers: {}, body: { error } }))).toBe(texto),
);
