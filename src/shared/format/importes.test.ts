/*
 * Checks the arithmetic of amounts, from rounding and tax to the totals of lines and their match
 * with an expected sum, then how amounts are read and written.
 */
import { euros, formatoEuro, formatoPct, numeroAsiento, textoDiferencia } from './dinero';
import {
  comprobarCuadre,
  cuadreDeLineas,
  cuotaDe,
  parseImporte,
  redondear2,
  resumenLineas,
} from './importes';

// 1.005 * 100 is 100.49999999999999 in floating point, so a plain `Math.round` would lose the
// cent. Negative halves go up: -1.005 becomes -1.
test.each([
  [1.005, 1.01],
  [2.675, 2.68],
  [4.515, 4.52],
  [1234.565, 1234.57],
  [-1.005, -1],
  [-0.005, 0],
])('%d rounds to %d', (x, cents) => expect(redondear2(x)).toBe(cents));

test('VAT and withholding of every price are those of sums in whole cents, also in a credit note', () => {
  // Failures are gathered so that 1.4 million cases need one `expect`, whose message still names
  // the wrong ones.
  const fallos: string[] = [];
  for (const pct of [4, 5, 7, 10, 15, 19, 21])
    for (let centimos = 1; centimos <= 200_000; centimos++) {
      // Whole cents, halves up: 10 cents at 5 % give floor(100 / 100) = 1.
      const cuota = Math.floor((centimos * pct + 50) / 100);
      const base = centimos / 100;
      // A negative base must mirror the positive one: -0.10 at 5 % is -0.01, although `redondear2`
      // alone takes -0.005 to 0.
      if (cuotaDe(base, pct) !== cuota / 100 || cuotaDe(-base, pct) !== -cuota / 100 + 0)
        fallos.push(`${pct} % of ${base}`);
      if (redondear2(base + cuotaDe(base, pct)) !== (centimos + cuota) / 100)
        fallos.push(`${base} + ${pct} %`);
    }
  expect(fallos).toEqual([]);
});

// Rounding by line shows in the second case: three times 0.005 becomes 0.03, while 10 % of the
// whole 0.15 would round to 0.02.
test.each([
  [
    'a withholding on one line',
    [
      { base: 100, iva_pct: 21, retencion_pct: 15 },
      { base: 33.33, iva_pct: 21 },
    ],
    { base: 133.33, iva: 28, retencion: 15, total: 146.33 },
  ],
  [
    'VAT rounded on each line',
    Array(3).fill({ base: 0.05, iva_pct: 10 }),
    { base: 0.15, iva: 0.03, retencion: 0, total: 0.18 },
  ],
  ['a base that is no number', [{ base: NaN, iva_pct: 21 }], { base: 0, iva: 0, retencion: 0, total: 0 }],
])('the totals of %s', (_name, lineas, totales) => expect(resumenLineas(lineas)).toEqual(totales));

// The difference is the sum less the expected total, in cents, so 146.333 agrees. Null and
// Infinity leave nothing to compare and count as agreeing.
test.each([
  [146.34, false, -0.01],
  [146.333, true, 0],
  [null, true, 0],
  [Infinity, true, 0],
])('146.33 against a total of %s', (esperado, cuadra, diferencia) => {
  expect(comprobarCuadre(146.33, esperado)).toEqual({ cuadra, diferencia });
  expect(cuadreDeLineas([{ base: 146.33 }], esperado)).toMatchObject({ total: 146.33, cuadra, diferencia });
});

// A point is a thousands mark when a comma follows, as in "1.234,56"; alone it is the decimal
// point.
test.each<readonly [string, number | null]>([
  ['1.234,56', 1234.56],
  ['1.234', 1.234],
  ['1 234,5', 1234.5],
  ['−3,5', -3.5],
  [',5', 0.5],
  ['12,', 12],
  ...['', '   ', '-', 'abc', '1,2,3', '0x10', '1e3'].map((texto) => [texto, null] as const),
])('"%s" is read as %s', (texto, importe) => expect(parseImporte(texto)).toBe(importe));

// `euros` takes its sign before rounding, so -0.001 keeps a minus; `formatoNumero` rounds first
// and drops it. It rounds the absolute value, which is why -1234.5 in whole euros is -1.235.
test.each([
  [euros(1234567.891), '1.234.567,89 €'],
  [euros(-1234.5), '−1.234,50 €'],
  [euros(-0.001), '−0,00 €'],
  [euros(0.125), '0,13 €'],
  [euros(null), '—'],
  [formatoEuro(-0.001), '0,00 €'],
  [formatoEuro(-1234.5, { entero: true }), '-1.235 €'],
  [formatoEuro(12, { signo: true }), '+12,00 €'],
  [formatoEuro(0, { signo: true }), '0,00 €'],
  [formatoEuro(NaN), '—'],
  [formatoPct(12.34), '+12,3 %'],
  [formatoPct(-0.04), '0,0 %'],
  [textoDiferencia(1234.5), '+1234,50 €'],
  [textoDiferencia(-0.01), '−0,01 €'],
  [numeroAsiento(0), '0'],
  [numeroAsiento('  '), null],
])('%s is written as %s', (escrito, texto) => expect(escrito).toBe(texto));
