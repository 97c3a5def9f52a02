/*
 * Checks the agenda's arithmetic on minutes of the day: which stretches are taken, what is in the
 * way of a new class, which starts are free, how long a class may last and which start is
 * proposed. Cases are written as clock texts such as "10:00-11:00", turned into minutes for the
 * call and back into texts for the comparison, so a failure reads as times.
 */
import { MADRID } from '@/shared/format/zonas';

import { posicionTras, topeDe } from './deslizador';
import { unaClase, unaSesion, unEvento } from './ejemplos';
import { inicioDeSolicitud, resumenFranja, siguienteFranja } from './horario';
import { huecosLibres, maxDuracionDesde, primerHuecoLibre } from './huecos';
import { hhmm, minutoDe } from './minutos';
import { choca, type Ocupantes, type RangoOcupado, rangosOcupadosDelDia } from './ocupacion';

const minuto = (hora: string) => minutoDe(hora)!;
/**
 * The end is what follows the dash, from index 6 on, so both hours need two digits. The text
 * itself is kept to tell which stretch was hit.
 */
const ocupados = (...franjas: string[]): RangoOcupado[] =>
  franjas.map((franja) => ({
    tipo: 'clase',
    ini: minuto(franja),
    fin: minuto(franja.slice(6)),
    texto: franja,
  }));
/**
 * Both ends are included: from 6 to 21 gives sixteen texts, 06:00 to 21:00, or 06:30 to 21:30 with
 * 30 minutes added.
 */
const horas = (desde: number, hasta: number, minutos = 0) =>
  Array.from({ length: hasta - desde + 1 }, (_hora, i) => hhmm((desde + i) * 60 + minutos));

describe('rangosOcupadosDelDia', () => {
  // An end that is not after its start is moved a day on: 23:00-00:00 becomes 1380 to 1440, and
  // 09:00-09:00 becomes 540 to 1980, written 33:00 because hhmm does not wrap. Stretches with the
  // same start keep the order in which the kinds are joined, since the sort is stable.
  it.each<[string, Partial<Ocupantes>, string[], string?]>([
    ['a finished class', { clases: [unaClase({ estado: 'finalizada' })] }, ['10:00-11:00 Clase']],
    ['a cancelled one', { clases: [unaClase({ estado: 'cancelada' })] }, []],
    ['one without a readable end', { clases: [unaClase({ fecha_hora_fin: '' })] }, []],
    ['one that ends at midnight', { clases: [unaClase({}, '23:00-00:00')] }, ['23:00-24:00 Clase']],
    ['an event that ends as it begins', { eventos: [unEvento({}, '09:00-09:00')] }, ['09:00-33:00 Taller']],
    ['an event with one digit for its hour', { eventos: [unEvento({ inicio: '9:00' })] }, []],
    [
      'by start, and at the same start class, event, session',
      { sesiones: [unaSesion(), unaSesion({}, '08:00-09:00')], eventos: [unEvento()], clases: [unaClase()] },
      ['08:00-09:00 CAP', '10:00-11:00 Clase', '10:00-11:00 Taller', '10:00-12:00 CAP'],
    ],
    [
      'in another zone only classes move',
      { clases: [unaClase()], eventos: [unEvento()], sesiones: [unaSesion()] },
      ['09:00-10:00 Clase', '10:00-11:00 Taller', '10:00-12:00 CAP'],
      'Atlantic/Canary',
    ],
  ])('%s', (_caso, dia, esperados, zona = MADRID) => {
    const rangos = rangosOcupadosDelDia({ clases: [], ...dia }, zona);
    expect(rangos.map(({ ini, fin, texto }) => `${hhmm(ini)}-${hhmm(fin)} ${texto}`)).toEqual(esperados);
  });
});

// Touching is not running into: an hour from 09:00 ends at 600, just where the first stretch
// begins. From 10:45 to 11:45 both stretches are hit, and the earlier one is returned.
it.each([
  ['09:00', undefined],
  ['09:15', '10:00-11:00'],
  ['10:45', '10:00-11:00'],
  ['11:00', '11:30-12:00'],
  ['12:00', undefined],
])('an hour from %s runs into %s', (inicio, texto) => {
  expect(choca(minuto(inicio), 60, ocupados('10:00-11:00', '11:30-12:00'))?.texto).toBe(texto);
});

describe('huecosLibres', () => {
  // Blocks the first half of each hour, 06:00-06:30 up to 21:00-21:30, so that no whole hour is
  // free.
  const primerasMitades = horas(6, 21).map((hora) => `${hora}-${hora.slice(0, 3)}30`);

  // Whole hours are expected alone whenever one is free. Failing that come the half hours, with
  // the first quarter after an obstacle or after the present: at 21:10 that is 21:15 and 21:30,
  // but not 21:45.
  it.each<[string, string[], number, string | null, string[]]>([
    ['an empty day', [], 120, null, horas(6, 21)],
    ['a whole hour wins over an earlier quarter', [], 60, '10:15', horas(11, 21)],
    ['the present minute is free', [], 60, '20:00', ['20:00', '21:00']],
    ['the quarter after an obstacle', ['06:00-10:15', '11:00-22:00'], 45, null, ['10:15']],
    ['the quarter after the present', [], 60, '21:10', ['21:15', '21:30']],
    ['half hours, without the quarters after them', primerasMitades, 15, null, horas(6, 21, 30)],
    ['a full day', ['06:00-23:00'], 45, null, []],
  ])('%s', (_caso, franjas, duracion, ahora, esperados) => {
    const ahoraMin = ahora === null ? null : minuto(ahora);
    expect(huecosLibres({ ocupados: ocupados(...franjas), duracion, ahoraMin }).map(hhmm)).toEqual(esperados);
    // The single answer must agree with the head of the list; on a full day there is no head, and
    // null is expected.
    expect(primerHuecoLibre(ocupados(...franjas), duracion, ahoraMin)).toBe(minutoDe(esperados[0] ?? ''));
  });

  it('gives every free quarter when asked for all, past ones too', () => {
    // The present, 615, is 10:15, yet the early starts stay. 06:15 fits because it ends at 06:45,
    // where the obstacle begins, and 06:30 does not. 21:45 is the last start although its half
    // hour runs past 22:00.
    const todos = huecosLibres({
      ocupados: ocupados('06:45-21:30'),
      duracion: 30,
      ahoraMin: 615,
      todos: true,
    });
    expect(todos.map(hhmm)).toEqual(['06:00', '06:15', '21:30', '21:45']);
  });
});

it.each([
  ['11:00-12:00', 60],
  ['11:30-12:00', 90],
  ['10:00-11:00', null],
])('from 10:00, before a class at %s, %s minutes fit', (franja, maximo) => {
  // 600 is 10:00. A class at 11:30 leaves 90 minutes, so 90 is the longest option that fits; one
  // that starts at 10:00 itself leaves none, hence null.
  expect(maxDuracionDesde(600, ocupados(franja), [45, 60, 90, 120])).toBe(maximo);
});

// The numbers fit 24 points to a step, rounded with halves going up: 12 up moves on, 12 down
// stays, 13 down moves back. A maximum below the present value does not push the slider down, it
// only stops it from rising: 90 with at most 30 stays at 90 when dragged up.
it.each<[number, number, number | null, number]>([
  [60, 11, null, 60],
  [60, 12, null, 90],
  [60, -12, null, 60],
  [60, -13, null, 45],
  [45, 50, null, 90],
  [60, -200, null, 45],
  [60, 200, null, 120],
  [60, 200, 90, 90],
  [90, 200, 30, 90],
  [90, -24, 30, 60],
])('the slider at %i, dragged %i points up with at most %s, gives %i', (valor, subida, maximo, nuevo) => {
  const opciones = [45, 60, 90, 120];
  const posicion = opciones.indexOf(valor);
  expect(opciones[posicionTras(posicion, subida, topeDe(opciones, posicion, maximo))]).toBe(nuevo);
});

describe('the proposed start', () => {
  // Without a zone in the text, the date is read on the device's clock, so these cases hold in any
  // time zone.
  const alas = (hora: string) => new Date(`2026-03-10T${hora}`);

  // A time exactly on the half hour moves on to the next one: 10:00 gives 10:30. Early in the day
  // both wait until 08:00, and late in the day a request goes back to 21:30, even when that has
  // passed.
  it.each([
    ['06:10', '08:00', '08:00'],
    ['10:00', '10:30', '10:30'],
    ['10:30', '11:00', '11:00'],
    ['21:45', '22:00', '21:30'],
    ['22:10', '22:30', '21:30'],
    ['22:40', '22:00', '21:30'],
    ['23:40', '22:00', '21:30'],
  ])('at %s is %s for a class and %s for a request', (ahora, clase, solicitud) => {
    expect(hhmm(siguienteFranja(alas(ahora)))).toBe(clase);
    expect(hhmm(inicioDeSolicitud('luego', alas(ahora)))).toBe(solicitud);
  });

  it('of a request is the one it was opened with, and its end may lie past midnight', () => {
    // A given start is kept to the minute, not moved to a half hour, and its single-digit hour is
    // accepted.
    expect(hhmm(inicioDeSolicitud('7:05:00', alas('10:00')))).toBe('07:05');
    expect(resumenFranja(alas('00:00'), 23 * 60, 120)).toBe('Martes 10 · 23:00 – 01:00');
  });
});
