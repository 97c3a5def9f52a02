/*
 * Checks the geometry of the week's grid with times written as "HH:MM-HH:MM": which blocks a day
 * gets, how they stack into lanes, which hours show and which slot a tap means. Name splitting and
 * the drop of a dragged class are covered here too.
 */
import { apilar, bloquesDelDia, horaCorta, huecoTocado, rangoVisible } from './bloques';
import { unaClase, unaSesion, unEvento } from './ejemplos';
import { partesNombre } from './partesNombre';
import { soltadaDe } from './soltada';

const pilasDe = (...franjas: string[]) =>
  apilar(
    bloquesDelDia(
      '2026-03-10',
      franjas.map((franja, id) => unaClase({ id }, franja)),
      [],
      [],
    ),
  );

test('blocks last a quarter of an hour at least, an hour without an end, and have no place without a start', () => {
  const bloques = bloquesDelDia(
    '2026-03-10',
    [
      unaClase({ id: 1, fecha_hora_fin: '' }),
      unaClase({ id: 2 }, '23:30-00:15'),
      unaClase({ id: 3, fecha_hora_inicio: '' }),
    ],
    [unaSesion({}, '10:00-11:00'), unaSesion({ idSesion: 2, inicio: 'x' })],
    [
      unEvento({}, '10:00-10:10'),
      unEvento({ claseId: 2, inicio: 'tarde' }),
      unEvento({ claseId: 3, inicio: '' }),
    ],
  );
  // At 10:00 the event comes first because it ends first; the class precedes the session because
  // the sort keeps equal items in the order given. The end at 00:15 counts as minute 15, before
  // the start, so the minimum makes it 23:45.
  expect(bloques.map(({ key, ini, fin }) => `${key} ${horaCorta(ini)}-${horaCorta(fin)}`)).toEqual([
    'e1-2026-03-10 10-10:15',
    'c1 10-11',
    's1 10-11',
    'c2 23:30-23:45',
  ]);
});

// In the third row the last class overlaps the first, but only the stack just before it counts,
// and that one ended at 10:00. In the fourth, the shared stack lasts until 11:00, its longest
// class.
test.each([
  [['09:00-10:00', '10:00-11:00'], '1 in 0, 1 in 0'],
  [['09:00-10:00', '09:30-10:30', '10:15-11:00'], '1 in 0, 1 in 1, 1 in 0'],
  [['09:00-13:00', '09:30-10:00', '11:00-12:00'], '1 in 0, 1 in 1, 1 in 0'],
  [['09:00-11:00', '09:00-09:30', '10:00-10:30'], '2 in 0, 1 in 1'],
])('%j stack up as %s', (franjas, pilas) => {
  expect(
    pilasDe(...franjas)
      .map(({ bloques, carril }) => `${bloques.length} in ${carril}`)
      .join(', '),
  ).toBe(pilas);
});

// The quarter-hour minimum counts here: 23:50 becomes a block until minute 1445, which rounds up
// to hour 25.
test.each([
  [[], 7, 21],
  [['06:30-07:15', '20:00-21:00'], 6, 21],
  [['21:00-21:05'], 7, 22],
  [['23:50-23:59'], 7, 25],
])('with %j the grid runs from %i to %i', (franjas, primera, ultima) => {
  expect(rangoVisible(pilasDe(...franjas))).toEqual({ primero: primera * 60, ultimo: ultima * 60 });
});

test('a tap proposes the half hour in which it lies, within the grid', () => {
  // The empty grid starts at minute 420 and ends at 1260. A tap at 845 gives 1260, which is held
  // back to 1230 so that the half hour still fits.
  expect([-2, 29, 30, 830, 845].map((y) => horaCorta(huecoTocado(rangoVisible([]), y)))).toEqual([
    '7',
    '7',
    '7:30',
    '20:30',
    '20:30',
  ]);
});

test.each([
  ['marta elena sanz ortega', 'Marta Elena', 'SANZ'],
  ['Ana de la Fuente Ruiz', 'Ana', 'DE LA FUENTE'],
  ['María de los Ángeles Ruiz', 'María', 'DE LOS ÁNGELES'],
  [' Pedro  Gil ', 'Pedro', 'GIL'],
  ['Pedro de la', 'Pedro', 'DE LA'],
  ['PEDRO', 'Pedro', ''],
  ['  ', '', ''],
])('"%s" is %j %j', (completo, nombre, apellido) =>
  expect(partesNombre(completo)).toEqual({ nombre, apellido }),
);

// A class without length is dropped as one of 15 minutes.
test.each([
  ['10:00-10:45', 1, 30, 'miércoles 11, 10:30', 45],
  ['10:00-10:00', 0, -15, 'martes 10, 09:45', 15],
  ['10:00-11:00', 20, 0, 'lunes 30, 10:00', 60],
])('%s, dropped %i days and %i minutes on, is at %s', (franja, dias, minutos, etiqueta, duracionMin) => {
  expect(soltadaDe(unaClase({}, franja), dias, minutos)).toMatchObject({ etiqueta, duracionMin });
});
