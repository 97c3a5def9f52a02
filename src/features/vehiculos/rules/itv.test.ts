/*
 * Checks what blocks sending an inspection, what merely warns about its dates, which read fields
 * need a second look, and how a failed last inspection is announced. Today is passed in as a fixed
 * day, so no result depends on the clock.
 */
import { avisoFechas, avisoUltimaItv, camposARevisar, motivoNoEnviar } from './itv';

const HOY = '2026-03-10';
/**
 * A null `coincide` does not block; false does, until it is confirmed.
 */
const BIEN = { fechaInspeccion: ` ${HOY} `, fechaProxima: '', km: '', coincide: null, confirmada: false };

// The first failing check wins: a blank date hides the bad km, and eight digits of km hide the
// plate mismatch. '1.234 567' passes because dots and spaces are removed, leaving seven digits.
test.each([
  [{}, null],
  [{ fechaInspeccion: ' ', km: 'x' }, 'Falta la fecha'],
  [{ fechaInspeccion: '2026-02-30' }, 'La fecha de la inspección no es válida'],
  [{ fechaInspeccion: '2024-02-29' }, null],
  [{ fechaInspeccion: '2026-03-11' }, 'no puede ser futura'],
  [{ fechaProxima: '10/03/2027' }, 'La próxima inspección no es'],
  [{ km: '1.234 567' }, null],
  [{ km: '123,456' }, 'Los kilómetros'],
  [{ km: '12345678', coincide: false }, 'Los kilómetros'],
  [{ coincide: false }, 'La matrícula'],
  [{ coincide: false, confirmada: true }, null],
])('%j is held back by: %s', (cambios, motivo) => {
  expect(motivoNoEnviar({ ...BIEN, ...cambios }, HOY)).toEqual(motivo && expect.stringContaining(motivo));
});

// Both limits are exclusive. 5 April 2027 is 400 days after the inspection and 6 April is 401; 9
// January is 60 days ago and 8 January is 61. 75 days give 2.5 months, rounded to 3.
test.each([
  ['2026-03-01', '2027-04-06', 'más de un año'],
  ['2026-03-01', '2027-04-05', null],
  ['2026-01-09', '', null],
  ['2026-01-08', 'x', 'de hace 2 meses:'],
  ['2025-12-25', '', 'de hace 3 meses:'],
  ['2026-06-01', '', null],
  ['2025-13-01', '2027-04-06', null],
])('an inspection on %s, the next on "%s": %s', (inspeccion, proxima, aviso) => {
  expect(avisoFechas(inspeccion, proxima, HOY)).toEqual(aviso && expect.stringContaining(aviso));
});

test('what was not read, or not surely, is marked', () => {
  // A km of 0 counts as read; null does not, even with high confidence.
  const lectura = { fecha_inspeccion: HOY, fecha_proxima: null, resultado: 'favorable', km: 0 } as const;
  const confianza = { fecha_inspeccion: 'media', fecha_proxima: 'alta', resultado: 'alta', km: 'alta' };
  expect(camposARevisar({ ...lectura, confianza })).toEqual(['fecha_inspeccion', 'fecha_proxima']);
  expect(camposARevisar({ ...lectura, confianza: null })).toHaveLength(4);
});

test.each([
  ['favorable', HOY, null],
  [null, HOY, null],
  ['negativa', '2025-12-01', 'Negativa 01/12'],
  ['desfavorable', '2025-02-30', 'Desfavorable'],
])('a last inspection that was %s on %s', (resultado, fecha, aviso) => {
  expect(avisoUltimaItv(resultado, fecha)).toBe(aviso);
});
