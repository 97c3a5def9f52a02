/*
 * Checks the rules that decide what a class shows and allows, from the signature in its notes to
 * its colours and the text after a cancellation. The class tables start from `unaClase`, a
 * confirmed class from 10:00 to 11:00 in Madrid, so a row lists only what differs. The moment is
 * passed in, made by `a`, instead of being read from the clock.
 */
import type { AlumnoClase, Clase } from '../services/agenda';
import { hasFirma, parseAsistencia } from './asistencia';
import { barColor } from './barColor';
import { esClaseDada, estadoMostrado, horasClase, situacionClase } from './clase';
import { coloresBloque } from './coloresBloque';
import { a, FIRMADA, RETIRADA, unaClase } from './ejemplos';
import { fmtHoras } from './horas';
import { mensajeCancelacion } from './mensajeCancelacion';

const alumno = (estado_alumno: string) => ({ estado_alumno }) as AlumnoClase;

// Null means that the notes hold no attendance record at all, false that there is one without a
// signature that counts: `firma_profesor_file_id` alone is not enough, nor is an empty
// `firma_base64`.
test.each([
  [FIRMADA, true],
  ['{"asistencia":{"firma_base64":"data:image/png;base64,AA"},"otro":1}', true],
  ['{"asistencia":{"firma_base64":"","firma_profesor_file_id":3}}', false],
  ['{"asistencia":null}', null],
  ['[]', null],
  ['Recoger en casa', null],
  ['', null],
])('the notes %j hold a signature: %s', (notas, firmada) => {
  const asistencia = parseAsistencia(notas);
  expect(asistencia && hasFirma(asistencia)).toBe(firmada);
});

// Attendance may stand on the class or on one of its students: the second row passes over `otro`
// and finds `no_show`, while the class's own value is null.
test.each<[Partial<Clase>, boolean]>([
  [{ estado: 'finalizada', estado_alumno: 'asistio' }, true],
  [{ estado: 'finalizada', alumnos: [alumno('otro'), alumno('no_show')] }, true],
  [{ estado: 'finalizada', estado_alumno: 'asistio', firma_retirada: RETIRADA }, false],
  [{ estado: 'finalizada' }, false],
  [{ estado: 'confirmada', estado_alumno: 'asistio' }, false],
])('%j counts as given: %s', (datos, dada) => expect(esClaseDada(unaClase(datos))).toBe(dada));

// The start belongs to the class and the end doesn't: 10:00:00 is running, 11:00:00 is not. With
// an unreadable end the comparison fails and the stored state stays. 09:15Z is 10:15 in Madrid,
// the very instant asked for.
test.each<[Partial<Clase>, string, string]>([
  [{}, '09:59:59', 'confirmada'],
  [{}, '10:00:00', 'en_curso'],
  [{}, '11:00:00', 'confirmada'],
  [{ estado: 'planificada' }, '10:30:00', 'planificada'],
  [{ fecha_hora_fin: '' }, '10:30:00', 'confirmada'],
  [{ fecha_hora_inicio: '2026-03-10T09:15:00.000Z' }, '10:15:00', 'en_curso'],
])('%j from ten to eleven, at %s, shows as %s', (datos, hora, estado) => {
  expect(estadoMostrado(unaClase(datos), a(hora))).toBe(estado);
});

// A row gives the flags expected to be true, then the bar's colour and the block's edge. The
// colours part only in the last row, where the bar follows the signature and the edge the
// cancellation. In 'signed again' the new signature hides both the annulment and the no-show.
test.each<[string, Partial<Clase>, string, string, string]>([
  ['running', {}, 'empezada firmable cancelable', '#1d4ed8', '#1d4ed8'],
  ['without a start', { fecha_hora_inicio: 'x' }, 'firmable cancelable', '#3b82f6', '#3b82f6'],
  ['finished', { estado: 'finalizada' }, 'empezada firmable', '#94a3b8', '#94a3b8'],
  ['cancelled', { estado: 'cancelada' }, 'empezada', '#dc2626', '#dc2626'],
  ['missed', { alumnos: [alumno('no_show')] }, 'empezada firmable cancelable noShow', '#f59e0b', '#f59e0b'],
  ['annulled', { firma_retirada: RETIRADA }, 'empezada firmaRetirada', '#e11d48', '#e11d48'],
  [
    'signed again',
    { notas: FIRMADA, firma_retirada: RETIRADA, estado_alumno: 'no_show' },
    'empezada',
    '#16a34a',
    '#16a34a',
  ],
  ['signed and cancelled', { notas: FIRMADA, estado: 'cancelada' }, 'empezada', '#16a34a', '#dc2626'],
])('a class that is %s', (_que, datos, marcas, barra, borde) => {
  const clase = unaClase(datos);
  const situacion = situacionClase(clase, a('10:30'));
  const todas = ['empezada', 'firmable', 'cancelable', 'noShow', 'firmaRetirada'] as const;
  // `filter` keeps the order of `todas`, so a row must write its flags in that order.
  expect(todas.filter((marca) => situacion[marca]).join(' ')).toBe(marcas);
  expect(barColor(clase, situacion)).toBe(barra);
  expect(coloresBloque({ tipo: 'clase', clase }, a('10:30')).border).toBe(borde);
});

test('hours are never negative, and are written with one decimal at most', () => {
  // The spans come to 45 minutes, minus one hour and NaN; the last two must end as 0.
  expect(
    ['10:00-10:45', '11:00-10:00', '10:00-xx:xx'].map((franja) => horasClase(unaClase({}, franja))),
  ).toEqual([0.75, 0, 0]);
  expect([0.04, 1.25, 7.45, 10].map(fmtHoras)).toEqual(['0 h', '1,3 h', '7,5 h', '10 h']);
});

const recordatorio = (enviado: boolean, hora: string | null, motivo: string | null = null) => ({
  enviado,
  hora,
  motivo,
});

// The second value is the hour to name when the reminder brings none: 17:00 wins over 12:00, but a
// null `hora` gives 12:00. A missing `whatsapp` is no failure.
test.each([
  [{}, '12:00', 'La clase ha sido cancelada.', 'success'],
  [
    { whatsapp: { ok: true, error: null }, recordatorio: recordatorio(true, '17:00') },
    '12:00',
    'La clase ha sido cancelada y el alumno avisado por WhatsApp. Recordatorio de las 17:00 enviado.',
    'success',
  ],
  [
    { whatsapp: { ok: false, error: null } },
    null,
    'Clase cancelada, pero el aviso WhatsApp falló: error desconocido.',
    'warning',
  ],
  [
    { whatsapp: { ok: false, error: 'Sin teléfono.' }, recordatorio: recordatorio(true, null) },
    '12:00',
    'Clase cancelada, pero el aviso WhatsApp falló: Sin teléfono. Recordatorio de las 12:00 enviado.',
    'warning',
  ],
  [
    { recordatorio: recordatorio(false, null, 'ya_no_es_la_siguiente') },
    '12:00',
    'La clase ha sido cancelada. No se envió el recordatorio de las 12:00 (ya no es su siguiente clase).',
    'warning',
  ],
  [
    { recordatorio: recordatorio(false, null, 'Sin teléfono.') },
    null,
    'La clase ha sido cancelada. No se envió el recordatorio (Sin teléfono).',
    'warning',
  ],
  [
    { recordatorio: recordatorio(false, null) },
    null,
    'La clase ha sido cancelada. No se envió el recordatorio.',
    'warning',
  ],
])('a cancellation that answers %j', (respuesta, hora, texto, tipo) => {
  expect(mensajeCancelacion(respuesta, hora)).toEqual({ texto, tipo });
});
