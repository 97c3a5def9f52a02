/*
 * Drives a capture that was never tried through the upload rules, with a fixed clock. An error
 * becomes an outcome, `aplicarResultado` writes it into a copy of the capture, and the count of
 * tries and the text for the user are read from that copy. The other tests cover the waits between
 * tries and what a new sending resets or keeps. They all start from `NUEVA`, which none of them
 * changes.
 */
import { ApiError } from '@/shared/api/ApiError';
import { ArchivoPerdido } from '@/shared/api/subir';

import {
  aplicarResultado,
  type Captura,
  estadoCaptura,
  reenviada,
  SIN_PROBAR,
  textoEstadoCaptura,
} from './captura';
import { resultadoDeError, resultadoDePagina } from './resultadoSubida';

const AHORA = 1_000_000;

const NUEVA: Captura = {
  id: 'a',
  uri_local: 'finance/capturas/a.jpg',
  mime: 'image/jpeg',
  nombre: 'factura.jpg',
  empresa: 'FARO',
  identidadId: 7,
  creado_en: 0,
  ...SIN_PROBAR,
};

const respuesta = (status: number, body: unknown = null, sessionFailed = false) =>
  new ApiError('Petición fallida', { status, headers: {}, body }, { sessionFailed });

const AGOTADA = 'No se pudo subir tras 5 intentos: ';

// prettier-ignore
test.each([
  ['no answer', new ApiError('Sin conexión', null), 1, 'Reintentando (1/5) · Sin conexión'],
  ['500', respuesta(500), 1, 'Reintentando (1/5) · Error del servidor. Inténtalo más tarde.'],
  ['429', respuesta(429), 1, 'Reintentando (1/5) · Demasiadas peticiones seguidas. Espera un momento.'],
  ['412', respuesta(412, { detalle: 'Falta el plan.' }), 1, 'Reintentando (1/5) · Falta el plan.'],
  ['409 without a code', respuesta(409, {}), 1, 'Reintentando (1/5) · No se puede hacer en el estado actual.'],
  ['400', respuesta(400), 5, `${AGOTADA}La petición no es válida.`],
  ['403', respuesta(403), 5, `${AGOTADA}Este perfil no tiene acceso a finanzas.`],
  ['404', respuesta(404), 5, `${AGOTADA}No está disponible en esta sociedad.`],
  ['422', respuesta(422, { detalle: 'Ilegible.' }), 5, `${AGOTADA}Ilegible.`],
  ['a lost file', new ArchivoPerdido(), 5, `${AGOTADA}El archivo ya no está en el teléfono`],
  ['a duplicate', respuesta(409, { error: 'ya_registrada', factura_id: 3 }), 0, 'Ya está registrada'],
  ['another company', respuesta(409, { error: 'empresa_equivocada', empresa_sugerida: { nombre: 'Vega' } }), 0, 'Parece de Vega'],
  ['another company, unnamed', respuesta(409, { error: 'empresa_equivocada' }), 0, 'Parece de otra sociedad'],
])('what %s does to a capture', (_, error, intentos, texto) => {
  // The text is read at the very instant of the failure, so a first one has its whole 5,000 ms
  // wait ahead and shows as retrying. A final refusal jumps straight to 5 tries, and a conflict
  // leaves the count at 0.
  const captura = aplicarResultado(NUEVA, resultadoDeError(error), AHORA);
  expect([captura.intentos, textoEstadoCaptura(captura, AHORA)]).toEqual([intentos, texto]);
});

test("a page's conflict is final, and a refused token refresh is not", () => {
  // The same answer to a first page would be a conflict for the user to decide.
  expect(resultadoDePagina(respuesta(409, { error: 'ya_registrada' })).definitivo).toBe(true);
  // A 403 to the upload itself is final; with a failed session the status is disregarded, so the
  // capture keeps its further tries.
  expect(resultadoDeError(respuesta(403, null, true))).toMatchObject({ definitivo: false });
});

test.each([
  [1, 5_000],
  [2, 15_000],
  [3, 45_000],
  [4, 120_000],
])('after %i failures a capture waits %i ms', (intentos, espera) => {
  const captura = { ...NUEVA, intentos, ultimo_intento_en: AHORA };
  // The wait ends exactly on its last millisecond. After one failure at 1,000,000 the capture
  // still waits at 1,004,999 and is due at 1,005,000.
  expect(estadoCaptura(captura, AHORA + espera - 1)).toBe('esperando');
  expect(estadoCaptura(captura, AHORA + espera)).toBe('pendiente');
});

test('a capture that is sent again starts a fresh count, unforced, and keeps its invoice', () => {
  const agotada = { ...NUEVA, intentos: 5, ultimo_error: 'x', forzar_sociedad: true, factura_id: 9 };
  // `factura_id` has to outlive the reset, since it records that the platform already has the
  // first page.
  expect(reenviada(agotada, {})).toEqual({ ...NUEVA, forzar_sociedad: false, factura_id: 9 });
});

test('a lost answer speaks only of the company that the capture was sent to', () => {
  const marcada = { ...NUEVA, sin_respuesta: true };
  // Without an `empresa` the capture stays with its own company, so the doubt about the unanswered
  // try remains, forced or not.
  expect(reenviada(marcada, { forzar: true }).sin_respuesta).toBe(true);
  expect(reenviada(marcada, { empresa: 'VEGA' }).sin_respuesta).toBe(false);
});
