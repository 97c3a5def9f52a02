import { ApiError } from './ApiError';

it.each([
  [{ error: 'sin_saldo', message: 'No queda saldo' }, 'sin_saldo', 'No queda saldo'],
  [{ code: 'caducado', mensaje: 'Ha caducado', message: 'Expired' }, 'caducado', 'Ha caducado'],
  [{ error: '' }, null, null],
  ['<html>', null, null],
  [null, null, null],
])('reads the code and the text of %j', (body, code, serverText) => {
  const error = new ApiError('x', { status: 409, headers: {}, body });
  expect([error.code, error.serverText, error.noConnection]).toEqual([code, serverText, false]);
});
