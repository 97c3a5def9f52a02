/*
 * Checks the pure time rules with tables: how minutes are written, how many lie between two times,
 * and what a day looks like once taps are replayed over it. The day cases build the platform's
 * picture with fuera or dentro, pass it with a list of taps to diaTrasEventos, and compare the
 * whole result.
 */
import type { EstadoJornada } from '../services/jornada';
import { diaTrasEventos, formatMinutos, minutosEntre, type Tramo } from './tiempo';

// 59.5 is rounded to 60 before hours are split off, hence "1 h" and not "60 m".
it.each([
  [45, '45 m'],
  [59.5, '1 h'],
  [135, '2 h 15 m'],
  [-20, '0 m'],
])('%d minutes read "%s"', (minutos, texto) => expect(formatMinutos(minutos)).toBe(texto));

// Seconds are dropped, a negative span is held at 0, and an hour without two digits gives null.
it.each([
  ['00:00', '08:30:15', 510],
  ['22:00', '06:00', 0],
  ['9:00', '13:00', null],
  ['09:00', '', null],
])('from "%s" to "%s" are %s minutes', (a, b, minutos) => expect(minutosEntre(a, b)).toBe(minutos));

/**
 * Frozen, so a replay that wrote to its input instead of a copy would throw here.
 */
const MANANA = Object.freeze({ entrada: '09:00', salida: '13:00', minutos: 240 });
const abierto = (entrada: string) => Object.freeze({ entrada, salida: null, minutos: null });
const TARDE = { entrada: '15:02', salida: '18:10', minutos: 188 };
const toque = (tipo: 'entrada' | 'salida', hora: string) => ({
  tipo,
  horaPulsacion: `2026-03-10T${hora}:40+01:00`,
});
const [ENTRA, SALE] = [toque('entrada', '15:02'), toque('salida', '18:10')];
const fuera = (...tramosHoy: Tramo[]) => ({ estado: 'fuera', dentroDesde: null, tramosHoy });
const dentro = (dentroDesde: string, ...tramosHoy: Tramo[]) => ({ estado: 'dentro', dentroDesde, tramosHoy });

it.each([
  ['an entry opens a stretch', fuera(MANANA), [ENTRA], dentro('15:02', MANANA, abierto('15:02'))],
  ['entry and exit make one', fuera(MANANA), [ENTRA, SALE], fuera(MANANA, TARDE)],
  ['an exit closes the open one', dentro('15:02', abierto('15:02')), [SALE], fuera(TARDE)],
  ['a second entry adds none', dentro('9h', abierto('09:00')), [ENTRA], dentro('09:00', abierto('09:00'))],
  ['an exit with none open changes only the state', dentro('22:00', MANANA), [SALE], fuera(MANANA)],
  ['with none open the platform says since when', dentro('22:00'), [], dentro('22:00')],
  ['without a picture the taps are the day', undefined, [ENTRA], dentro('15:02', abierto('15:02'))],
])('%s', (_caso, dia, eventos, esperado) =>
  expect(diaTrasEventos(dia as EstadoJornada | undefined, eventos)).toEqual(esperado),
);
