/*
 * Checks the summary texts with tables of input and expected output. The rows with zeros and with
 * an empty plate fix the rule that 0 is printed while a blank text is left out.
 */
import { lineaDatosVehiculo, nombreODni, textoDuplicados } from './resumen';

test.each([
  [{}, ''],
  [{ kilometros: 0, precio: 0 }, '0 km · 0 €'],
  [{ marca: 'SEAT', matricula: '', kilometros: 1234567, precio: 3500.5 }, 'SEAT · 1.234.567 km · 3.500,50 €'],
  [{ matricula: '4821 KLM', precio: 3000 }, '4821 KLM · 3.000 €'],
])('the vehicle %j reads "%s"', (datos, linea) => expect(lineaDatosVehiculo(datos)).toBe(linea));

test.each([
  [{ nombre: 'Ana', apellidos: 'Gil Soto', dni: '1R' }, 'Ana Gil Soto'],
  [{ nombre: '', dni: '1R' }, '1R'],
  [{}, '—'],
])('the party %j is called "%s"', (parte, nombre) => expect(nombreODni(parte)).toBe(nombre));

test('every duplicate is counted, and five are listed', () => {
  // Null names make the listed lines identical, so the comparison below tests the cut at five and
  // the substitute name together.
  const siete = Array.from({ length: 7 }, () => ({ nombre_completo: null, dni_nie: null }));
  const [pregunta, ...lineas] = textoDuplicados(siete).split('\n');
  expect(pregunta).toContain('7 contactos que ya existen (');
  expect(lineas).toEqual(Array(5).fill('• Sin nombre'));
});
