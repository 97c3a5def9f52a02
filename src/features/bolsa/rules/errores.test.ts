/*
 * Checks which source of text wins when an error could be told in several ways: known code,
 * server's message, status, lack of connection, fallback.
 */
import { ApiError } from '@/shared/api/ApiError';

import { mensajeErrorBolsa } from './errores';

// A null status stands for a request without a response. 'toString' makes sure that the table of
// codes does not answer with a member inherited from Object, and '<html>' that a body which is no
// object does no harm.
test.each([
  [403, { error: 'pin_invalido', mensaje: 'No coincide' }, 'PIN incorrecto'],
  [409, { error: 'otro', mensaje: 'Cerrada', detalle: 'desde ayer' }, 'Cerrada — desde ayer'],
  [403, { mensaje: '', detalle: 'desde ayer' }, 'desde ayer'],
  [401, {}, 'No tienes acceso a la bolsa'],
  [403, { error: 'prohibido' }, 'No tienes acceso a la bolsa'],
  [409, { code: 'sin_plazas', message: 'Conflict' }, 'No se ha podido pasar'],
  [500, { error: 'toString' }, 'No se ha podido pasar'],
  [502, '<html>', 'No se ha podido pasar'],
  [null, null, 'Sin conexión. Inténtalo de nuevo.'],
])('%j with %j is told as %j', (status, body, texto) => {
  const error = new ApiError('x', status === null ? null : { status, headers: {}, body });
  expect(mensajeErrorBolsa(error, 'No se ha podido pasar')).toBe(texto);
});
