/*
 * Checks the quarter-hour rules on literal times: snapping, dragging, the lengths offered and
 * which events can be edited. The table of lengths chains two functions, as the length worked out
 * from an event is then looked up among those offered for it.
 */
import { CONCEPTOS_RESPALDO } from './conceptos';
import { unEvento } from './ejemplos';
import { horaTexto } from './minutos';
import {
  duracionesDeEvento,
  duracionEvento,
  eventoEditable,
  horaTrasArrastre,
  redondearTramo,
} from './tramos';

it.each([
  ['9:07', '09:00'],
  [' 10:44 ', '10:30'],
  ['05:50', '06:00'],
  ['22:30', '21:45'],
  ['24:00', null],
  ['9:7', null],
  ['10:60', null],
])('%j snaps to %s', (hora, tramo) => {
  expect(redondearTramo(hora)).toBe(tramo);
});

// The empty start must give null: taken as midnight, 600 minutes would land on 10:00, which is
// within the agenda's hours.
it.each([
  ['21:30', 15, '21:45'],
  ['21:30', 30, null],
  ['06:15', -15, '06:00'],
  ['06:15', -30, null],
  ['09:10:00', 15, '09:25'],
  ['', 600, null],
])('%j dragged by %i minutes begins at %s', (inicio, minutos, hora) => {
  expect(horaTrasArrastre(inicio, minutos)).toBe(hora);
});

// From 23:00 to 00:30 is 30 - 1380 + 1440 = 90 minutes, already among the 11 usual lengths; 50 is
// not, so it makes 12.
it.each([
  ['09:10-10:00', '45 min', '50 min', 12],
  ['23:00-00:30', '1 h', '1 h 30', 11],
  ['09:00-09:00', '7 h', '24 h', 12],
])('an event of %s has its length after %s: %s', (franja, antes, texto, cuantas) => {
  const duracion = duracionEvento(unEvento({}, franja));
  const ofrecidas = duracionesDeEvento(duracion);
  const i = ofrecidas.indexOf(duracion);
  expect(ofrecidas.slice(i - 1, i + 1).map(horaTexto)).toEqual([antes, texto]);
  expect(ofrecidas).toHaveLength(cuantas);
});

it.each([
  [{}, true],
  [{ pendiente: true }, false],
  [{ conceptoSlug: 'festivo' }, false],
  [{ conceptoSlug: 'vacaciones' }, false],
  [{ conceptoSlug: null }, false],
])('a workshop visit with %j is editable: %s', (datos, editable) => {
  expect(eventoEditable(unEvento(datos), CONCEPTOS_RESPALDO)).toBe(editable);
});
