/*
 * Pins how refusals are turned into codes and Spanish texts, with one table of cases for bookings,
 * one for work events and one for changes to a class. The first two build their errors with
 * `fallo`.
 */
import { ApiError } from '@/shared/api/ApiError';

import { errorClaseLegible } from '../rules/errorClase';
import { mensajeErrorAgenda } from './eventos';
import { errorDeReserva } from './reserva';

/** Without a body, nothing was answered. */
const fallo = (body?: object) => new ApiError('x', body ? { status: 409, headers: {}, body } : null);

// The platform's `mensaje` beats the table's text, and `error` counts only without a code.
// 'constructor' proves that the lookup skips what objects inherit.
it.each([
  [
    { code: 'SOLAPE_VEHICULO', error: 'Otra frase' },
    'SOLAPE_VEHICULO',
    'El vehículo está ocupado en ese horario.',
  ],
  [{ code: 'SOLAPE_VEHICULO', mensaje: 'Lo tiene Inés' }, 'SOLAPE_VEHICULO', 'Lo tiene Inés'],
  [{ code: 'constructor' }, 'constructor', 'No se pudo crear la clase.'],
  [{ error: 'VARIAS MATRICULAS' }, 'MATRICULA_REQUERIDA', 'VARIAS MATRICULAS'],
  [{ error: 'Indica el matriculaId' }, 'MATRICULA_REQUERIDA', 'Indica el matriculaId'],
  [{ error: 'SIN_SALDO' }, 'ERROR', 'SIN_SALDO'],
  [{}, 'ERROR', 'No se pudo crear la clase.'],
  [undefined, 'ERROR', 'No se pudo crear la clase.'],
])('a booking refused with %j fails as %s', (body, code, message) => {
  // Without a body this expects an undefined status, not 409.
  expect(errorDeReserva(fallo(body))).toMatchObject({ code, message, status: body && 409 });
});

// `detalle` is an addition to `mensaje`: alone it gives the fallback, and empty it leaves no
// colon.
it.each([
  [{ mensaje: 'Ocupado', detalle: 'a las 10' }, 'Ocupado: a las 10'],
  [{ mensaje: 'Ocupado', detalle: '' }, 'Ocupado'],
  [{ detalle: 'a las 10', error: 'x' }, 'No se pudo.'],
  [undefined, 'No se pudo.'],
])('an event refused with %j is told as %j', (body, texto) => {
  expect(mensajeErrorAgenda(fallo(body), 'No se pudo.')).toBe(texto);
});

// Here the text for EN_PASADO wins over the platform's 'x', the reverse of a booking.
it.each([
  [
    'SOLAPE_VEHICULO',
    'x',
    { titulo: 'El coche está cogido', reintentable: true, campoConfirmacion: 'confirmarConflicto' },
  ],
  ['EN_PASADO', 'x', { mensaje: 'No se puede tocar una clase que ya ocurrió.', reintentable: false }],
  ['toString', ' Cerrado ', { titulo: 'No se ha podido hacer', mensaje: 'Cerrado', reintentable: false }],
  [null, ' ', { mensaje: 'Inténtalo otra vez. Si vuelve a fallar, avisa a la oficina.' }],
])('a change refused with %s and %j', (code, mensaje, legible) => {
  expect(errorClaseLegible(code, mensaje)).toMatchObject(legible);
});
