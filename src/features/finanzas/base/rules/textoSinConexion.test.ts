/*
 * Checks the offline notice at 10:00 on 10 March 2026: the hour alone for that day, day and month
 * before it otherwise, even for 2025.
 */
import { textoSinConexion } from './textoSinConexion';

const en = (text: string) => new Date(text).getTime();

it.each([
  [undefined, 'Sin conexión'],
  [0, 'Sin conexión'],
  [en('2026-03-10T00:05'), 'Datos de las 00:05 · sin conexión'],
  [en('2026-03-09T23:59'), 'Datos de 09/03 23:59 · sin conexión'],
  [en('2025-03-10T09:00'), 'Datos de 10/03 09:00 · sin conexión'],
])('loaded at %s: %s', (cargadoEn, texto) => {
  expect(textoSinConexion(cargadoEn, en('2026-03-10T10:00'))).toBe(texto);
});
