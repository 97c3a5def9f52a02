/*
 * Checks the pure rules for routes: cutting a buffer into numbered segments, turning a position
 * into a point, and limiting the saved start keys. Times are passed in, so no clock is mocked.
 */
import type { Grabacion, Punto } from '../types';
import { conInicioKey, empaquetar, puntoDe } from './tramos';

const grabacion = (puntos: number): Grabacion => ({
  claseId: 7,
  ownerEmail: 'yo@kovri.test',
  identidadId: 102,
  buffer: Array.from({ length: puntos }, (_punto, i): Punto => [40, -3, i]),
  nextSeq: 3,
  startedAt: '2026-03-10T09:00:00.000Z',
});

test.each([
  // buffered, closing → in the segment, left behind (null: the recording has ended)
  [1200, false, 500, 700],
  [200, false, 200, 0],
  [200, true, 200, null],
  [0, true, 0, null],
])('packing %i points, closing %s', (puntos, cerrar, enTramo, quedan) => {
  const { tramo, resto } = empaquetar(grabacion(puntos), cerrar, 99)!;
  expect(tramo).toMatchObject({ localId: '7-3-99', seq: 3, cerrar, identidadId: 102 });
  // Segment and remainder together must give back the whole buffer, in order and without loss.
  expect([...tramo.puntos, ...(resto?.buffer ?? [])]).toEqual(grabacion(puntos).buffer);
  expect(tramo.puntos).toHaveLength(enTramo);
  expect(resto && [resto.buffer.length, resto.nextSeq]).toEqual(quedan === null ? null : [quedan, 4]);
});

test('an empty buffer gives no segment unless it closes', () => {
  expect(empaquetar(grabacion(0), false, 99)).toBeNull();
});

// Seconds are rounded down and coordinates rounded to six decimals. Without a timestamp the given
// time counts: 5_900 ms becomes 5.
test.each([
  [1_773_133_200_999, 1_773_133_200],
  [null, 5],
])('a position taken at %s', (timestamp, segundo) => {
  const position = { latitude: 40.41677549, longitude: -3.70379051, accuracy: null, timestamp };
  expect(puntoDe(position, 5_900)).toEqual([40.416775, -3.703791, segundo]);
});

// With 30 keys saved, adding 5 pushes out 10, the lowest. Adding 7 then pushes out 5.
test('the keys of the lowest classes make room for a new one', () => {
  const ids = Array.from({ length: 30 }, (_id, i) => String(10 * (i + 1)));
  const con5 = conInicioKey(Object.fromEntries(ids.map((id) => [id, id])), 5, 'k');
  expect(Object.keys(con5)).toEqual(['5', ...ids.slice(1)]);
  expect(Object.keys(conInicioKey(con5, 7, 'k'))).toEqual(['7', ...ids.slice(1)]);
});
