/*
 * Follows a received invoice from its record to the form, through changes of dates and lines, and
 * on to the body of the patch and the reasons against posting it. Records are parsed by the real
 * schema, so a field that a case leaves out takes whatever parsing gives it. The expected bodies
 * build on `NADA`, which is what an untouched form of an empty record sends, and the cases state
 * only what differs from it.
 */
import * as v from 'valibot';

import { Recibida } from '../services/registros';
import {
  anadirLinea,
  conFecha,
  cuerpoPatch,
  formularioDesde,
  type FormularioRecibida,
  lecturaFallida,
  trimestreDe,
} from './formulario';
import { lineaNueva } from './lineas';
import { motivoNoContabilizar } from './motivoNoContabilizar';

// Swaps the whole base module for the real code of one of its files: whatever these tests use from
// base has to be exported there.
jest.mock('@/features/finanzas/base', () => jest.requireActual('../../base/services/pagoCobro'));

const recibida = (campos: object = {}) => v.parse(Recibida, { id: 7, ...campos });
const formulario = (campos: Partial<FormularioRecibida> = {}) => ({
  ...formularioDesde(recibida()),
  ...campos,
});

const ARGA = { contacto_id: 14, cuenta_codigo: null, nombre: 'Arga', nif: 'B31558109' };
/**
 * A record without lines still gives a form with one, and this is how that blank line is sent.
 */
const VACIA = { concepto: 'Sin concepto', base: 0, iva_pct: 21, retencion_pct: 0, cuenta_codigo: null };
const NADA = {
  numero: null,
  fecha: null,
  vencimiento: null,
  fecha_registro: null,
  lineas: [VACIA],
  notas: null,
};

test.each([
  ['nothing read', {}, {}],
  [
    'a suggested account',
    { propuesta: { cuenta_sugerida: '628' } },
    { lineas: [{ ...VACIA, cuenta_codigo: '628' }] },
  ],
  ['a supplier without an id, and a total', { contacto: { nombre: 'Arga', nif: 'B31558109' }, total: 5 }, {}],
  ['a known supplier', { contacto: { id: 14, nombre: 'Arga', nif: 'B31558109' } }, { proveedor: ARGA }],
  ['a date alone', { fecha: '2026-03-06' }, { fecha: '2026-03-06', fecha_registro: '2026-03-06' }],
  ['blanks', { numero: ' T-1 ', notas: '  ' }, { numero: 'T-1' }],
  [
    'an exempt line',
    { lineas: [{ concepto: ' CAP ', base: 1.005, iva_pct: 21, exenta: true, cuenta_codigo: ' ' }] },
    { lineas: [{ ...VACIA, concepto: 'CAP', base: 1.005, iva_pct: 0 }] },
  ],
])('an untouched form with %s', (_, campos, cuerpo) => {
  // `toStrictEqual` also fails on a key that is present but undefined, so supplier and total must
  // be truly absent where a case does not list them. The total of 5 is absent because nobody
  // edited it.
  expect(cuerpoPatch(formularioDesde(recibida(campos)))).toStrictEqual({ ...NADA, ...cuerpo });
});

/**
 * Without a contact, a supplier is sent by its account; lacking that too, a NIF makes it `nuevo`,
 * and with neither the body has no supplier.
 */
const PARECIDO = { contacto_id: null, cuenta_codigo: '4100001', nombre: 'Arga', nif: null };

test.each<[Partial<FormularioRecibida>, object]>([
  [{ total: 0, totalEditado: true }, { total: 0 }],
  [{ total: null, totalEditado: true }, {}],
  [{ proveedor: PARECIDO }, { proveedor: PARECIDO }],
  [
    { proveedor: { ...ARGA, contacto_id: null } },
    { proveedor: { nuevo: { nombre: 'Arga', nif: 'B31558109' } } },
  ],
  [{ proveedor: { ...PARECIDO, cuenta_codigo: null } }, {}],
])('%j adds %j to the body', (campos, mas) => {
  expect(cuerpoPatch(formulario(campos))).toStrictEqual({ ...NADA, ...mas });
});

test.each([
  // date, due, registration; the new date; due, registration
  ['03-10', '03-15', '03-10', '03-20', '03-20', '03-20'],
  ['03-10', '04-15', '04-01', '03-20', '04-15', '04-01'],
  ['03-10', '', '03-12', '03-20', '', '03-20'],
  ['03-10', '03-10', '03-10', '03-01', '03-10', '03-01'],
  ['', '', '', '03-01', '', '03-01'],
])('dated "%s", due "%s", registered "%s", and then dated %s', (...dias) => {
  // An empty day stays empty instead of becoming a year with nothing after it.
  const [fecha, vencimiento, fechaRegistro, nueva, vence, registro] = dias.map(
    (dia) => dia && `2026-${dia}`,
  ) as typeof dias;
  // In the first row the due day 03-15 would lie before 03-20 and is moved up to it, while the
  // registration equalled the old date and follows. In the second row both lie later and stay. In
  // the fourth the invoice moves back to 03-01, which takes the registration along but leaves the
  // due day at 03-10.
  expect(conFecha({ fecha, vencimiento, fechaRegistro }, nueva)).toEqual({
    fecha: nueva,
    vencimiento: vence,
    fechaRegistro: registro,
  });
});

test('a further line takes the rate of the last and the account of the first', () => {
  const lineas = [lineaNueva({ cuenta_codigo: '622' }), lineaNueva({ iva_pct: 0, cuenta_codigo: '629' })];
  // The last line's rate of 0 is kept as a real rate; only a null one falls back to 21, as in the
  // next check. The suggested 628 counts only when the first line has no account.
  expect(anadirLinea(lineas, '628')[2]).toMatchObject({ iva_pct: 0, cuenta_codigo: '622' });
  expect(anadirLinea([lineaNueva({ iva_pct: null })], '628')[1]).toMatchObject({
    iva_pct: 21,
    cuenta_codigo: '628',
  });
});

// A confidence of 0 decides alone, even when a number was read. Otherwise one readable field is
// enough, and a total of 0 counts as read.
test.each([
  [{}, true],
  [{ numero: 'T-1', propuesta: { confianza: 0 } }, true],
  [{ total: 0 }, false],
  [{ contacto: { nombre: 'Arga' }, propuesta: {} }, false],
])('the reading of %j failed: %p', (campos, fallida) =>
  expect(lecturaFallida(recibida(campos))).toBe(fallida),
);

test('VAT quarters', () => {
  // March gives floor(2 / 3) + 1 = 1, and April gives floor(3 / 3) + 1 = 2.
  expect(['2026-01-01', '2026-03-31', '2026-04-01', '2026-12-31'].map(trimestreDe)).toEqual([1, 1, 2, 4]);
});

// Reasons come in a fixed order, supplier, date, lines and then the total, so a form that lacks
// both supplier and date reports only the supplier.
test.each<[Partial<FormularioRecibida>, string | null]>([
  [{}, null],
  [{ total: null }, null],
  [{ proveedor: null, fecha: '' }, 'Falta el proveedor'],
  [{ fecha: '', lineas: [] }, 'Falta la fecha'],
  [{ lineas: [lineaNueva()] }, 'Revisa las líneas'],
  [{ lineas: [lineaNueva({ base: 100, iva_pct: null })] }, 'Revisa las líneas'],
  [{ lineas: [lineaNueva({ base: 100, cuenta_codigo: '62' })] }, 'Revisa las líneas'],
  [{ lineas: [lineaNueva({ base: 100, retencion_pct: null })] }, 'Revisa las líneas'],
  [{ total: 121.01 }, 'No cuadra (−0,01 €)'],
])('with %j, what keeps it from being posted is %p', (campos, motivo) => {
  // This form can be posted: a base of 100 at the default 21 % makes 121. A stated total of 121.01
  // leaves a difference of −0.01, while a null total holds nothing back.
  const lista = { proveedor: ARGA, fecha: '2026-03-06', lineas: [lineaNueva({ base: 100 })], total: 121 };
  expect(motivoNoContabilizar(formulario({ ...lista, ...campos }))).toBe(motivo);
});
