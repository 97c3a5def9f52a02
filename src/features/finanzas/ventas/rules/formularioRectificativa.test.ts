import type { LineaVenta as LineaLeida } from '../services/registros';
import { erroresRectificativa } from './formularioRectificativa';
import { type LineaVenta, lineaVentaVacia } from './lineaVenta';
import { lineasRectificativa } from './utilRectificativa';

const leida = (cambios: Partial<LineaLeida>): LineaLeida => ({
  concepto: 'Clase',
  cantidad: 1,
  precio: 100,
  base: 100,
  iva_pct: 21,
  exenta: false,
  retencion_pct: null,
  cuenta_codigo: null,
  categoria: null,
  ...cambios,
});

test.each<[Partial<LineaLeida> | null, Partial<LineaLeida>, Partial<LineaVenta>]>([
  [{ cantidad: 2, base: -50 }, {}, { cantidad: 2, precio: -25, iva_pct: 21 }],
  [{ cantidad: 3, base: -100 }, {}, { cantidad: 3, precio: -33.33 }],
  [
    { cantidad: 0, base: -40, iva_pct: null, concepto: null },
    {},
    { cantidad: 1, precio: -40, iva_pct: 0, concepto: '' },
  ],
  [{ base: -40, exenta: true }, {}, { iva_pct: 0, exenta: true }],
  [null, { base: 90 }, { cantidad: 1, precio: -90, descuento_pct: 0 }],
  [null, { cantidad: -2, precio: 10, base: -20 }, { cantidad: 2, precio: 10 }],
])('proposal %j of invoice line %j', (propuesta, original, esperada) => {
  expect(lineasRectificativa(propuesta ? [leida(propuesta)] : [], [leida(original)])).toMatchObject([
    esperada,
  ]);
});

const linea = (cambios: Partial<LineaVenta>) => ({
  ...lineaVentaVacia(),
  concepto: 'Clase',
  precio: -20,
  ...cambios,
});
const form = {
  lineas: [linea({})],
  motivo: 'Error',
  devolver: false,
  fechaDevolucion: '2026-03-10',
  cuentaId: null,
};

test.each<[Partial<LineaVenta>, string | null]>([
  [{ concepto: ' ', precio: null }, 'Falta el concepto'],
  [{ cantidad: null }, 'Falta el importe'],
  [{ precio: 0 }, 'Una rectificativa resta: el importe debe ser negativo'],
  [{ cantidad: -1 }, 'Una rectificativa resta: el importe debe ser negativo'],
  [{ cantidad: -1, precio: 20 }, null],
])('the check of %j', (cambios, error) => {
  expect(erroresRectificativa({ ...form, lineas: [linea(cambios)] }).porLinea).toEqual([error]);
});

test.each([
  [{}, null],
  [{ motivo: '  Erro  ', lineas: [] }, 'El motivo necesita al menos 5 caracteres'],
  [{ lineas: [], devolver: true }, 'Deja al menos una línea'],
  [{ lineas: [linea({ precio: 5 })], devolver: true }, 'Revisa las líneas marcadas'],
  [{ devolver: true }, 'Elige la cuenta bancaria de la devolución'],
])('what form %# is told first', (cambios, error) => {
  expect(erroresRectificativa({ ...form, ...cambios }).primero).toBe(error);
});
