/*
 * Checks how the agenda is laid out by days and weeks: the range to load, the items of a day, the
 * headings and the times of events. Days are local dates made by `dia`, while instants come from
 * `a` with Madrid's offset, so the two agree only when the tests run in that time zone.
 */
import { dateDe, isoDe } from '@/shared/format/calendario';

import { a, unaClase, unaSesion, unEvento } from './ejemplos';
import { eventoFinMs, eventoInicioMs, horasEvento } from './evento';
import { itemsDelDia } from './itemsDelDia';
import { rangoCargado } from './rango';
import { buildSecciones, formatSectionHeaderLabel } from './secciones';
import { diaAlCambiarSemana, etiquetaSemana, tituloSemana } from './semana';

const dia = (mesDia: string) => dateDe(`2026-${mesDia}`)!;

// The end is 28 days after today, or 7 after the selected day if that is later: 04-20 gives 04-27.
// The last row crosses the end of summer time, where counting in steps of 24 hours would miss
// midnight.
test.each([
  ['03-11', '03-11', 'diaria', 0, '03-11', '04-08'],
  ['03-11', '04-20', 'diaria', 0, '03-11', '04-27'],
  ['03-11', '03-01', 'diaria', 0, '03-01', '04-08'],
  ['03-11', '03-11', 'diaria', 14, '02-25', '04-08'],
  ['03-11', '03-11', 'semanal_lv', 0, '03-09', '04-08'],
  ['03-15', '03-15', 'semanal_ls', 0, '03-09', '04-12'],
  ['03-11', '03-04', 'semanal_lv', 0, '03-02', '04-08'],
  ['03-11', '04-06', 'semanal_ld', 0, '03-09', '04-13'],
  ['10-27', '10-24', 'diaria', 0, '10-24', '11-24'],
] as const)(
  'on %s, with %s selected in "%s" and %i days paged back: from %s until %s',
  (hoy, sel, vista, historia, desde, hasta) => {
    expect(rangoCargado(dia(hoy), dia(sel), vista, historia)).toMatchObject({
      desde: dia(desde),
      hasta: dia(hasta),
    });
  },
);

test('a day holds the classes that start on it by the device, and orders all by the instant', () => {
  const { data } = buildSecciones(
    [dia('03-10')],
    [
      unaClase({ id: 1 }),
      unaClase({ id: 2, fecha_hora_inicio: '2026-03-10T08:30:00.000Z' }),
      unaClase({ id: 3, fecha_hora_inicio: '2026-03-09 23:30:00+00' }),
      unaClase({ id: 4, fecha_hora_inicio: '2026-03-10 23:30:00+00' }),
    ],
  )[0]!;
  // Class 3 starts at 00:30 on the 10th in Madrid and class 4 at 00:30 on the 11th, so only the
  // former is in. Three items start at ten, and they keep the order class, session, event.
  const items = itemsDelDia(data, [unaSesion()], [unEvento(), unEvento({ claseId: 2 }, '09:00-09:15')]);
  expect(items.map(({ key }) => key)).toEqual(['3', 'e2', '2', '1', 's1', 'e1']);
});

test.each([
  ['03-10', 0, 0, 0, 'HOY · Mar, 10 mar · Sin clases'],
  ['03-10', 0, 0, 2, 'HOY · Mar, 10 mar · 2 eventos'],
  ['03-11', 1, 1, 0, 'Mié, 11 mar · 1 clase · 1 sesión'],
  ['03-11', 0, 2, 1, 'Mié, 11 mar · 2 sesiones · 1 evento'],
])(
  'the header of %s with %i classes, %i sessions and %i events',
  (cual, clases, sesiones, eventos, texto) => {
    expect(formatSectionHeaderLabel(dia(cual), dia('03-10'), clases, sesiones, eventos)).toBe(texto);
  },
);

// From Monday 23 to Monday 30 March there are 167 hours, not 168, yet the 30th must still be next
// week.
test.each([
  ['03-23', 'Esta semana'],
  ['03-30', 'Semana que viene'],
  ['03-16', '16–22 mar'],
  ['08-31', '31 ago – 6 sep'],
])('on the eve of summer time the week of %s is "%s"', (lunes, titulo) => {
  expect(tituloSemana(dia(lunes), dia('03-28'))).toBe(titulo);
});

test('the grid names its week, and the strip picks the first day with classes', () => {
  expect(etiquetaSemana([dia('08-31'), dia('09-04')])).toBe('31 ago – 4 sept');
  const cuentas = new Map([['2026-03-18', 2]]);
  expect(['03-16', '03-23'].map((lunes) => isoDe(diaAlCambiarSemana(dia(lunes), cuentas)))).toEqual([
    '2026-03-18',
    '2026-03-23',
  ]);
});

// An offset written in the time is ignored: 09:30 stays 09:30. An end past midnight falls before
// its start, which gives 0 hours. Without a date both instants are 0, but the hours still come
// from the written times.
test.each([
  [unEvento({}, '09:30-11:00'), a('09:30'), a('11:00'), 1.5],
  [unEvento({ inicio: '2026-03-10T09:30:00-05:00' }), a('09:30'), a('11:00'), 1.5],
  [unEvento({}, '23:00-00:30'), a('23:00'), a('00:30'), 0],
  [unEvento({ inicio: 'tarde' }), 0, a('11:00'), 0],
  [unEvento({ fecha: '' }), 0, 0, 1],
])('the times of event %#', (evento, ...tiempos) => {
  expect([eventoInicioMs(evento), eventoFinMs(evento), horasEvento(evento)]).toEqual(tiempos);
});
