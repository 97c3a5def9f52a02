/*
 * Checks the name shown for a centre and whether a stored centre id still counts, on centres that
 * all carry id 12.
 */
import { centroVigente, nombreCentro } from './centros';

const centro = (nombre: string, nombre_comercial: string | null) => ({
  id_centro: 12,
  nombre,
  nombre_comercial,
  franquicia_id: 3,
});

it.each([
  [' Faro Centro ', 'Faro', 'Faro Centro'],
  ['  ', ' Faro ', 'Faro'],
  ['', null, ''],
])('names the centre "%s", traded as "%s"', (nombre, comercial, esperado) => {
  expect(nombreCentro(centro(nombre, comercial))).toBe(esperado);
});

// Null matches no id in the list, and a list that has not arrived gives null too.
it.each([
  ['in the list', 12, [centro('Faro', null)], 12],
  ['that the profile has lost', 13, [centro('Faro', null)], null],
  ['while the list loads', 12, undefined, null],
  ['that is none, though there is only one', null, [centro('Faro', null)], null],
])('a stored centre %s', (_, guardado, centros, enUso) => {
  expect(centroVigente(guardado, centros)).toBe(enUso);
});
