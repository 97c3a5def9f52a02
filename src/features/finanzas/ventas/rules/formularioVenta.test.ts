/*
 * Checks the invoice form from its lines to its body: totals and their breakdown, the first fault
 * of a line, the faults of the whole form, what is sent, and how a recent line is taken over. The
 * cases share one valid line, 1 × 100 at the default VAT of 21 %, and change only what they are
 * about.
 */
import { cuerpoEmision, validarFormularioVenta } from './formularioVenta';
import { aplicarReciente, errorLinea, type LineaVenta, lineaVentaVacia } from './lineaVenta';
import { totalesVenta } from './totalesVenta';

const linea = (cambios: Partial<LineaVenta> = {}) => ({
  ...lineaVentaVacia(),
  concepto: 'Clase',
  precio: 100,
  ...cambios,
});
/**
 * Three equal lines, so that rounding each line and rounding the sum give different cents.
 */
const tres = (precio: number) => [linea({ precio }), linea({ precio }), linea({ precio })];
const autonoma = { tipo_fiscal: 'fisica', irpf_pct: 15 };

// 3 × 19.99 less 10 % is 53.973, so 53.97. VAT on 0.07 rounds to 0.01 a line, 0.03 in all, where
// the whole 0.21 would give 0.04. The withholding goes the other way: 15 % of 0.30 gives 0.05,
// where three lines of 0.02 would give 0.06. 1.005 is stored slightly below its value, so plain
// rounding of it times 100 would lose the cent.
test.each([
  ['a discount', [linea({ cantidad: 3, precio: 19.99, descuento_pct: 10 })], null, [53.97, 11.33, 0, 65.3]],
  ['VAT rounded on each line', tres(0.07), null, [0.21, 0.03, 0, 0.24]],
  ['the withholding on the whole base', tres(0.1), autonoma, [0.3, 0.06, 0.05, 0.31]],
  ['a person without a rate', [linea()], { ...autonoma, irpf_pct: null }, [100, 21, 0, 121]],
  ['a company with a rate', [linea()], { ...autonoma, tipo_fiscal: 'juridica' }, [100, 21, 0, 121]],
  ['an exempt line that kept its rate', [linea({ exenta: true })], null, [100, 0, 0, 100]],
  ['a discount above 100', [linea({ descuento_pct: 120 })], null, [0, 0, 0, 0]],
  ['a half cent', [linea({ precio: 1.005, iva_pct: 0 })], null, [1.01, 0, 0, 1.01]],
  ['a correction with withholding', [linea({ precio: -100 })], autonoma, [-100, -21, -15, -106]],
])('totals with %s', (_, lineas, emisora, esperado) => {
  const { base, iva, retencion, total } = totalesVenta(lineas, emisora);
  expect([base, iva, retencion, total]).toEqual(esperado);
});

// The lines of 100 and 0.07 share the 21 % group: their VAT is 21 + 0.01, added after rounding.
test('the breakdown goes from the highest rate to the exempt lines, apart from those at 0 %', () => {
  const lineas = [{ exenta: true, precio: 50 }, { iva_pct: 10 }, { iva_pct: 0 }, {}, { precio: 0.07 }];
  expect(totalesVenta(lineas.map(linea)).desglose).toEqual([
    { iva_pct: 21, exenta: false, base: 100.07, cuota: 21.01 },
    { iva_pct: 10, exenta: false, base: 100, cuota: 10 },
    { iva_pct: 0, exenta: false, base: 100, cuota: 0 },
    { iva_pct: 0, exenta: true, base: 50, cuota: 0 },
  ]);
});

// Several lines hold two faults and fix which is told first. A concept of 195 characters fits
// until " (dto 10 %)" adds 11 and makes 206. A discount of 120 also leaves a base of 0, but the
// discount is named. A rate of 7 passes on an exempt line, which counts as 0 %.
test.each<[Partial<LineaVenta>, string | null]>([
  [{ concepto: '  ', precio: null }, 'Falta el concepto'],
  [{ concepto: 'x'.repeat(195) }, null],
  [{ concepto: 'x'.repeat(195), descuento_pct: 10 }, 'El concepto supera 200 caracteres'],
  [{ cantidad: 0, precio: null }, 'Falta la cantidad'],
  [{ cantidad: null }, 'Falta la cantidad'],
  [{ precio: null }, 'Falta el precio'],
  [{ descuento_pct: 120 }, 'El descuento va de 0 a 100'],
  [{ descuento_pct: -1 }, 'El descuento va de 0 a 100'],
  [{ descuento_pct: null }, null],
  [{ iva_pct: 7 }, 'Elige el tipo de IVA'],
  [{ iva_pct: 7, exenta: true }, null],
  [{ precio: 0 }, 'La base no puede ser cero'],
  [{ descuento_pct: 100 }, 'La base no puede ser cero'],
  [{ precio: -5 }, 'La base no puede ser negativa'],
  [{ cantidad: -1, precio: -5 }, null],
])('the check of line %#', (cambios, error) => {
  expect(errorLinea(linea(cambios))).toBe(error);
});

const form = { cliente: { id: 7, nombre: 'Ana', nif: null }, fecha: '2026-03-10', lineas: [linea()] };

// Faults of lines are keyed by position, so the second line's is under 1.
test.each([
  [{ cliente: null }, { cliente: 'Este campo es obligatorio' }],
  [{ fecha: '10/03/2026' }, { fecha: 'Falta la fecha de emisión' }],
  [{ lineas: [] }, { sinLineas: 'Añade al menos una línea' }],
  [{ lineas: [linea(), linea({ precio: null })] }, { lineas: { 1: 'Falta el precio' } }],
])('incomplete form %# names its fault and gives no body', (cambios, errores) => {
  const incompleto = { ...form, ...cambios };
  expect(validarFormularioVenta(incompleto)).toEqual({ ok: false, errores: { lineas: {}, ...errores } });
  expect(cuerpoEmision(incompleto)).toBeNull();
});

// The discount is rounded only in the text: 2.345 reads "2,35", while the base uses it whole, 100
// × 0.97655 = 97.66, not 97.65.
test.each<[Partial<LineaVenta>, object]>([
  [
    { concepto: ' Clase ', cantidad: 3, precio: 19.99, descuento_pct: 10 },
    { concepto: 'Clase (dto 10 %)', cantidad: 3, precio: 19.99, base: 53.97 },
  ],
  [{ descuento_pct: 2.345 }, { concepto: 'Clase (dto 2,35 %)', base: 97.66 }],
  [
    { iva_pct: 7, exenta: true },
    { iva_pct: 0, exenta: true },
  ],
  [{ categoria: ' Cursos ' }, { categoria: 'Cursos' }],
  [{ categoria: '  ' }, {}],
])('the body of %j', (cambios, enviada) => {
  const sencilla = {
    concepto: 'Clase',
    cantidad: 1,
    precio: 100,
    base: 100,
    iva_pct: 21,
    exenta: false,
    categoria: null,
  };
  // Strict equality also fails on a key that is present but undefined, so without a bank credit
  // `banco_mov_id` must be left out altogether.
  expect(cuerpoEmision({ ...form, lineas: [linea(cambios)] })).toStrictEqual({
    contacto_facturacion_id: 7,
    fecha_emision: '2026-03-10',
    lineas: [{ ...sencilla, ...enviada }],
  });
});

test('a recent line leaves quantity, discount and whatever it lacks', () => {
  const propia = linea({ cantidad: 2, descuento_pct: 5, categoria: 'Cursos' });
  // The null price and category keep the line's own values, and being exempt overrides the rate of
  // 21.
  const reciente = { concepto: 'Tasa', precio: null, iva_pct: 21, exenta: true, categoria: null, veces: 1 };
  expect(aplicarReciente(propia, reciente)).toEqual({
    ...propia,
    concepto: 'Tasa',
    iva_pct: 0,
    exenta: true,
  });
});
