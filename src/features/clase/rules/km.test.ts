/*
 * Checks how the answers to a km reading become the next step or the words shown to the
 * instructor. The first table feeds stored, doubtful and refused answers to trasFoto, trasValor
 * and trasFallo; the later ones cover the photo warning, the audit reminder and the summary of a
 * record. Expected texts also fix the Spanish number format, where 9500 has no dot and 84.228 has
 * one.
 */
import { ApiError } from '@/shared/api/ApiError';

import type { ResultadoKm } from '../services/lecturaKm';
import { avisoLectura, recordatorioAuditoria, resumenKm } from './km';
import { SIN_GUARDAR, trasFallo, trasFoto, trasValor, YA_REGISTRADOS } from './respuestaKm';

/**
 * By default nothing was stored and nothing is asked, so each case states only what sets it apart.
 * The distances are in metres: 12,340 shows as 12,3 km and 40,000 as 40 km.
 */
const respuesta = (campos: Partial<ResultadoKm>): ResultadoKm => ({
  ok: false,
  valor: null,
  requiere_confirmacion: false,
  motivo: null,
  valor_ia: null,
  ultima_lectura: null,
  foto_file_id: null,
  confianza: null,
  coherencia: { dist_gps_m: 12_340, delta_odometro_m: 40_000 },
  ...campos,
});
const duda = (motivo: string) => respuesta({ requiere_confirmacion: true, motivo });
/**
 * With sessionFailed the body doesn't count as an answer to this call, so even a replay flag in it
 * is ignored.
 */
const rechazo = (body: object, sessionFailed = false) =>
  new ApiError('x', { status: 409, headers: {}, body }, { sessionFailed });
const AMBOS = { excepcionMonotonia: true, coherenciaAvisada: true };

// toMatchObject compares only the fields listed, so a step may carry more than is written here.
it.each([
  [
    'a stored photo',
    trasFoto(respuesta({ ok: true, valor: 84228 })),
    { mensaje: 'Lectura guardada: 84.228 km.' },
  ],
  ['a photo to check', trasFoto(duda('coherencia_gps')), { tipo: 'revisar' }],
  ['nothing, to a photo', trasFoto(respuesta({})), { texto: SIN_GUARDAR }],
  [
    'a stored figure',
    trasValor(respuesta({ ok: true }), 9500, {}),
    { mensaje: 'Lectura guardada: 9500 km.' },
  ],
  ['a doubt that no step handles', trasValor(duda('verificacion'), 9500, {}), { texto: SIN_GUARDAR }],
  [
    'a route that disagrees',
    trasValor(duda('coherencia_gps'), 9500, { excepcionMonotonia: true }),
    {
      text: expect.stringContaining('~12,3 km de clase y los kilómetros tecleados suponen 40 km.'),
      permisos: AMBOS,
    },
  ],
  [
    'a figure below the last',
    trasFallo(rechazo({ error: 'MONOTONIA', ultima_lectura: '84210' }), 84200),
    {
      text: expect.stringContaining('es 84.210 km y has escrito 84.200 km.'),
      permisos: { excepcionMonotonia: true },
    },
  ],
  ['a repetition', trasFallo(rechazo({ replay: true })), { mensaje: YA_REGISTRADOS }],
  ['a record that is there', trasFallo(rechazo({ error: 'YA_REGISTRADO' }), 1), { mensaje: YA_REGISTRADOS }],
  ['another refusal', trasFallo(rechazo({ error: 'X', message: 'No es tuya' })), { texto: 'No es tuya' }],
  ['a failed refresh', trasFallo(rechazo({ error: 'x', replay: true }, true)), { texto: SIN_GUARDAR }],
  ['no answer', trasFallo(new ApiError('x', null), 1), { texto: SIN_GUARDAR }],
])('what follows %s', (_que, paso, esperado) => expect(paso).toMatchObject(esperado));

// "borrosa" has no wording of its own, so valor_ia decides: 0 still counts as a figure that was
// read, and only null says that the photo was unreadable.
it.each([
  ['monotonia', 9400, 'La lectura de la foto (9400 km) es MENOR que la última conocida (— km). Revísala.'],
  ['salida_mayor', 10400, 'La lectura de la foto (10.400 km) es MENOR que la salida. Revisa ambos valores.'],
  ['borrosa', 0, 'La foto se ha leído con dudas: revisa la llegada antes de guardar.'],
  [
    'borrosa',
    null,
    'No se ha podido leer la foto. Pon la llegada en los tambores (la foto queda archivada).',
  ],
])('words the doubt %s about %s', (motivo, valor_ia, texto) =>
  expect(avisoLectura(respuesta({ motivo, valor_ia }))).toBe(texto),
);

// Over the change to summer time, on 29 March.
it.each([
  ['2026-03-24', true, null],
  ['2026-03-23', true, expect.stringMatching(/^Hace 8 días/)],
  ['2026-03-30', false, expect.stringMatching(/^Este coche no tiene ninguna/)],
])('reminds of an audit of %s, with a photo: %s', (fecha, tiene_foto, texto) => {
  // At half past midnight on 31 March, the 24th is 7 days back and still recent, while the 23rd is
  // 8 and brings the reminder. An audit without a photo counts as none, however fresh.
  const auditoria = { ultima_auditoria: { fecha, tiene_foto, km: 1 } };
  expect(recordatorioAuditoria(auditoria, new Date(2026, 2, 31, 0, 30))).toEqual(texto);
});

// Without a departure there is no distance to add, so that part is dropped. An omission returns
// before its figures are looked at.
it.each([
  ['lectura', null, 'Salida —  ·  Llegada 84.228'],
  ['omision', 84210, 'Registro omitido'],
])('sums up a record of type %s that left at %s', (tipo, kmSalida, texto) =>
  expect(resumenKm({ tipo, kmSalida, valor: 84228, fotoFileId: null })).toBe(texto),
);
