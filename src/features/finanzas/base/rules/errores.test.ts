/*
 * Pins how a failure turns into one Spanish sentence, whether a write may have gone through in
 * spite of it, and how the difference is read from a refusal. The tables share a helper that
 * builds an answer with a given status and body, and a constant for a request that got no answer,
 * so a row shows little more than what decides its outcome.
 */
import { ApiError, badAnswer } from '@/shared/api/ApiError';

import { diferenciaDeError, mensajeDeError, resultadoDesconocido, SinSociedadError } from './errores';

/**
 * The message given here is the last resort: of the rows below, only the 422 with an empty body
 * shows it.
 */
const respuesta = (status: number, body: object = {}, sessionFailed = false) =>
  new ApiError('Mensaje propio', { status, headers: {}, body }, { sessionFailed });
const sinRed = new ApiError('No hay conexión con la plataforma', null);
const detalle = 'Lo que dice el servidor';

// Which source wins depends on the status: a 409 prefers the server's detail, a 412 the table, and
// a 404 its fixed text whatever the body says. The 'constructor' row keeps a code from matching a
// property that every object inherits.
test.each([
  [new SinSociedadError(), 'Elige una sociedad.'],
  [undefined, 'No se pudo completar.'],
  [new TypeError('undefined is not a function'), 'No se pudo completar.'],
  [sinRed, 'Sin conexión'],
  [respuesta(404, { error: 'ya_pagada', detalle }), 'No está disponible en esta sociedad.'],
  [respuesta(403, { detalle }), 'Este perfil no tiene acceso a finanzas.'],
  [respuesta(409, { error: 'periodo_cerrado', fecha: '2025-12-31', detalle }), detalle],
  [
    respuesta(409, { error: 'periodo_cerrado', fecha: '2025-12-31' }),
    'El periodo contable del 2025-12-31 está cerrado: no se puede escribir en esa fecha.',
  ],
  [respuesta(409, { error: 'ya_pagada' }), 'Ya está pagada.'],
  [respuesta(409, { code: 'ya_pagada' }), 'No se puede hacer en el estado actual.'],
  [respuesta(400, { error: 'lineas_invalidas', detalle }), `Revisa las líneas: ${detalle}`],
  [respuesta(400, { error: 'sin_cambios', detalle }), 'No has cambiado nada.'],
  [respuesta(400, { error: 'constructor' }), 'La petición no es válida.'],
  [respuesta(412, { error: 'sin_emisora', detalle }), 'Esta sociedad no tiene emisora de facturas.'],
  [respuesta(412), 'Falta configuración en la sociedad para hacer esto.'],
  [respuesta(503, { error: 'ya_pagada', detalle }), 'Error del servidor. Inténtalo más tarde.'],
  [respuesta(422, { error: 'ya_pagada', detalle }), detalle],
  [respuesta(422), 'Mensaje propio'],
])('failure %# reads as it should', (error, mensaje) => expect(mensajeDeError(error)).toBe(mensaje));

// The failed refresh is a 500 too, yet it counts as not done, because the session flag is tested
// before the status.
test.each([
  ['no answer', sinRed, true],
  ['a 502', respuesta(502), true],
  ['a success that cannot be read', badAnswer('Respuesta inesperada'), true],
  ['a refusal', respuesta(409), false],
  ['a failed refresh', respuesta(500, {}, true), false],
  ['no company', new SinSociedadError(), false],
])('after %s, whether the write may have been done', (_name, error, desconocido) =>
  expect(resultadoDesconocido(error)).toBe(desconocido),
);

// Number(null) is 0 but Number(undefined) is NaN, so a null difference reads as 0 and an absent
// one as null.
test.each([
  [{ diferencia: '12.5' }, 12.5],
  [{ diferencia: null }, 0],
  [{}, null],
])('the difference in %j is %s', (body, diferencia) =>
  expect(diferenciaDeError(respuesta(409, body))).toBe(diferencia),
);
