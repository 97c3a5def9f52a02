/*
 * Pins down what a contract shows in each state, the wording of its conditions and of its red box,
 * the filling of the progress bar and the limits of a motive. The cases are tables of input and
 * expected result, so a new state or wording is one more row.
 */
import type { ContratoBolsa } from '../services/contratos';
import {
  admiteRegistrarClase,
  chipEstadoContrato,
  correElPlazo,
  esContratoVivo,
  motivoValido,
  textoCajaRoja,
  textoCondiciones,
} from './contratos';
import { porcentajeProgreso } from './textos';

/**
 * Fills four nullable fields and casts the rest away: a field that is not given is undefined, so a
 * case must pass whatever else its rule reads.
 */
const contrato = (datos: Partial<ContratoBolsa>) =>
  ({
    precio_clase: null,
    autoescuela: null,
    detalle: null,
    cancelado_motivo: null,
    ...datos,
  }) as ContratoBolsa;

// The last column names the parts that a contract in that state has, in the order of the keys of
// `tiene`. The final row is a state that the rules do not list: it gets the grey chip, its own
// words as label, and no parts.
test.each([
  ['pendiente_firma', 'PENDIENTE FIRMA', '#fef3c7', ['cancelar', 'dias']],
  ['en_plazo', 'EN PLAZO', '#dbeafe', ['registrar', 'cancelar', 'dias']],
  ['cumplido', 'CUMPLIDO', '#16a34a', ['registrar', 'cancelar']],
  ['cumplido_tarde', 'CUMPLIDO TARDE', '#f59e0b', ['registrar', 'cancelar']],
  ['incumplido', 'INCUMPLIDO', '#dc2626', ['caja']],
  ['incidencia', 'INCIDENCIA', '#fee2e2', ['caja']],
  ['cancelado', 'CANCELADO', '#f1f5f9', []],
  ['finalizado', 'FINALIZADO', '#f1f5f9', []],
  ['en_revision_dgt', 'EN REVISION DGT', '#e5e7eb', []],
])('a contract in %s reads %s on %s and has %j', (estado, label, bg, partes) => {
  expect(chipEstadoContrato(estado)).toMatchObject({ label, bg });
  const tiene = {
    registrar: admiteRegistrarClase(estado),
    cancelar: esContratoVivo(estado),
    dias: correElPlazo(estado),
    caja: textoCajaRoja(contrato({ estado, detalle: 'Algo' })),
  };
  // `caja` is a text or null, so it counts by being truthy, like the booleans beside it.
  expect(Object.entries(tiene).flatMap(([parte, si]) => (si ? [parte] : []))).toEqual(partes);
});

// An empty `detalle` is not null, so in the third case it hides the motive and the general text
// appears. Blanks alone do the same.
test.each([
  [{ estado: 'incumplido', detalle: ' No vino ', cancelado_motivo: 'Otro' }, /^No vino$/],
  [{ estado: 'incidencia', cancelado_motivo: 'Me mudo' }, /^Me mudo$/],
  [{ estado: 'incidencia', detalle: '', cancelado_motivo: 'Me mudo' }, /^Cancelado sin causa justificada/],
  [{ estado: 'incumplido', detalle: '  ' }, /^Sin clase firmada antes del límite/],
])('the red box of %j', (datos, texto) => expect(textoCajaRoja(contrato(datos))).toMatch(texto));

// The last case has an unlisted hat: it is worded as independent, yet the school is left out
// because that needs exactly 'independiente'. It also shows that a price of 0 is written and not
// taken for a missing one.
test.each([
  [{ sombrero: 'independiente', precio_clase: 2.5, autoescuela: 'Vega' }, 'Independiente · 2,50 € · Vega'],
  [{ sombrero: 'adscrito', precio_clase: 12000, autoescuela: 'Faro' }, 'Adscrito a Faro · 12000 €'],
  [{ sombrero: 'adscrito' }, 'Adscrito'],
  [{ sombrero: 'otro', precio_clase: 0, autoescuela: 'Vega' }, 'Independiente · 0 €'],
])('the conditions of %j: %s', (datos, texto) => expect(textoCondiciones(contrato(datos))).toBe(texto));

// 2 of 3 is 66.7 and rounds to 67; 12 of 10 stops at 100; a minimum of 0 or null gives an empty
// bar instead of a division by zero.
test.each([
  [2, 3, 67],
  [12, 10, 100],
  [2, 0, 0],
  [2, null, 0],
])('%i classes of %j fill the bar to %i', (firmadas, minimo, lleno) =>
  expect(porcentajeProgreso(firmadas, minimo)).toBe(lleno),
);

// The blanks add two characters to each text: uncut, the 2 would pass as 4 and the 300 would fail
// as 302.
test('a motive has 3 to 300 characters, not counting the blanks around it', () =>
  expect([2, 3, 300, 301].map((largo) => motivoValido(` ${'x'.repeat(largo)} `))).toEqual([
    false,
    true,
    true,
    false,
  ]));
