/*
 * Pins the dates and countdowns to a fixed instant, `AHORA`, at the edges where a text or level
 * changes. The expected hours and days are Spanish local time, so the tests need a device clock at
 * UTC+1 in winter.
 */
import {
  COLOR_RESTANTE,
  colorDiasRestantes,
  formatearAntiguedad,
  formatearDDMM,
  formatearFechaCorta,
  formatearReserva,
  formatearRestante,
  parsearFecha,
  textoDiasRestantes,
} from './tiempo';

const AHORA = Date.parse('2026-03-10T10:00:00+01:00');

// Minutes round up and hours round down: 59.5 minutes left read "60 min", 3 h 59 min read "3 h".
// The exact instant of expiry already counts as expired.
test.each([
  ['2026-03-10T09:00:00Z', 'Vencida', 'vencido'],
  ['2026-03-10 10:00:30+01', '1 min', 'critico'],
  ['2026-03-10 10:59:30+01', '60 min', 'critico'],
  ['2026-03-10 11:00:00+01', '1 h', 'critico'],
  ['2026-03-10 13:59:00+01', '3 h', 'critico'],
  ['2026-03-10 14:00:00+01', '4 h', 'aviso'],
  ['2026-03-10 21:59:00+01', '11 h', 'aviso'],
  ['2026-03-10 22:00:00+01', '12 h', 'normal'],
  ['en 2', '—', 'normal'],
  [null, '—', 'normal'],
])('at ten, until %j there is %s left, which is %s', (vence, texto, nivel) =>
  expect(formatearRestante(vence, AHORA)).toEqual({ texto, nivel }),
);

// The day is the local one: 23:15 UTC is already 00:15 tomorrow. Yesterday has no word of its own
// and gets its date.
test.each([
  ['2026-03-10T17:30:00Z', 'hoy a las 18:30'],
  ['2026-03-10T23:15:00Z', 'mañana a las 00:15'],
  ['2026-03-12 09:05:00+01', 'el 12/03 a las 09:05'],
  ['2026-03-09 23:00:00+01', 'el 09/03 a las 23:00'],
  ['pronto', ''],
])('a reservation until %j: %j', (hasta, texto) => expect(formatearReserva(hasta, AHORA)).toBe(texto));

test.each([
  [-1, 'vencido', 'critico'],
  [0, 'vence hoy', 'critico'],
  [1, 'queda 1 día', 'aviso'],
  [2, 'quedan 2 días', 'aviso'],
  [3, 'quedan 3 días', 'normal'],
] as const)('%i days left: %s, %s', (dias, texto, nivel) =>
  expect([textoDiasRestantes(dias), colorDiasRestantes(dias)]).toEqual([texto, COLOR_RESTANTE[nivel]]),
);

// Half past eleven at night UTC on 31 December is already January 2026 locally. Only the third
// format keeps unreadable text, trimmed.
test.each([
  ['2025-09-05', '5 sep', '05/09', 'sep-2025'],
  ['2025-12-31T23:30:00Z', '1 ene', '01/01', 'ene-2026'],
  [' hace 3 meses ', '', '', 'hace 3 meses'],
  [null, '', '', ''],
])('the date %j is written %j, %j and %j', (fecha, ...textos) =>
  expect([formatearFechaCorta, formatearDDMM, formatearAntiguedad].map((como) => como(fecha))).toEqual(
    textos,
  ),
);

test('a bare day is its local midnight', () =>
  expect(parsearFecha('2026-03-05')).toEqual(new Date('2026-03-04T23:00:00Z')));
