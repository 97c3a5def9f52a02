/*
 * Checks how a typed time and a class's own times become the start and length of a copy.
 */
import { leerHoraTecleada, origenDe } from './copia';
import { unaClase } from './ejemplos';
import { hhmm } from './minutos';

const FORMATO = 'Formato no valido (usa HH:MM)';
const RANGO = 'Fuera de rango visible (6:00–22:00)';

// '9:55' gives 09:00 because the rounded quarter stays within its hour. '930' is read as hour 93
// and minute 0, hence out of range.
it.each([
  ['7:20', '07:15', undefined],
  ['9:55', '09:00', undefined],
  ['0930', '09:30', undefined],
  ['22:30', '22:30', undefined],
  ['8h', '08:45', undefined],
  ['8:', '08:45', undefined],
  ['930', '12:45', RANGO],
  ['23', '12:45', RANGO],
  ['5:45', '12:45', RANGO],
  ['tarde', '12:45', FORMATO],
  ['9::30', '12:45', FORMATO],
])('%j typed over 12:45 gives %s, %s', (texto, hora, error) => {
  const leida = leerHoraTecleada(texto, 12 * 60 + 45);
  expect([hhmm(leida.inicio), leida.error]).toEqual([hora, error]);
});

// Length zero or an unreadable start gives 60 minutes; 08:00Z in July is 10:00 in Madrid.
it.each([
  [unaClase({}, '09:53-10:38'), '09:00', 45],
  [unaClase({}, '09:38-09:38'), '09:45', 60],
  [
    unaClase({ fecha_hora_inicio: '2026-07-01T08:00:00Z', fecha_hora_fin: '2026-07-01T09:30:00Z' }),
    '10:00',
    90,
  ],
  [unaClase({ fecha_hora_inicio: '' }), '06:00', 60],
])('origin %#', (clase, hora, minutos) => {
  const { inicio, duracion } = origenDe(clase);
  expect([hhmm(inicio), duracion]).toEqual([hora, minutos]);
});
