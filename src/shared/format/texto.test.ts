/*
 * Pins the texts shown for people, amounts and hours, and how a month's concepts are sorted into
 * lists.
 */
import { formatCurrency } from './dinero';
import { desgloseHorasMes, lineaRetirada } from './horasMes';
import { maskDni, normalizaBusqueda } from './texto';

// Spaces go before anything is counted: nine characters remain, five of them hidden. Up to four
// characters, nothing is hidden.
test.each([
  [' 12 345 678z', '*****678Z'],
  ['x1', 'X1'],
  [null, ''],
])('the identity number %j is shown as %j', (dni, texto) => expect(maskDni(dni)).toBe(texto));

test('a search knows neither accents nor capitals', () => {
  expect(normalizaBusqueda('ÁNGEL Muñoz Güell')).toBe('angel munoz guell');
});

test.each([
  [null, '0,00 €'],
  [1234.5, '1234,50\u00a0€'],
  [-12345, '-12.345,00\u00a0€'],
])('the amount %j reads %s', (importe, texto) => expect(formatCurrency(importe)).toBe(texto));

// Hours carry only the decimals they need, two at most here: 10, 1,5 and 0,67.
test.each([
  [[], 1.5, '04/03 09:00 · Sin alumno · 1,5 h'],
  [['Ana', 'Luis'], 10, '04/03 09:00 · Ana, Luis · 10 h'],
  [['Ana'], 2 / 3, '04/03 09:00 · Ana · 0,67 h'],
])('withdrawn hours of %j, %d', (alumnos, duracionHoras, linea) => {
  expect(lineaRetirada({ fecha: '2026-03-04', hora: '09:00', alumnos, duracionHoras })).toBe(linea);
});

test("a month's concepts are parted by whether they count", () => {
  // The one that doesn't count is handed in first, so the order given can't produce the result by
  // chance.
  const [taller, oficina] = [{ computa: true }, { computa: false }];
  expect(desgloseHorasMes({ total: 3, conceptos: [oficina, taller] })).toEqual({
    total: 3,
    computables: [taller],
    noComputa: [oficina],
    retiradas: [],
  });
});
