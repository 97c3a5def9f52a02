/*
 * Checks how a vehicle's plate, figures, dates, name and tags are written, and the summary rows
 * built from them. Plates are formatted inside their test. The second table calls the formatters
 * while it is being built, so one that throws stops the whole file from loading.
 */
import * as v from 'valibot';

import { detalleSchema } from '../services/registros';
import {
  consumoMedioTexto,
  etiquetasVehiculo,
  formatFechaCorta,
  formatKm,
  materialIconForVehiculo,
  vehiculoNombre,
} from './formato';
import { formatMatricula } from './matricula';
import { resumenUltimos } from './resumenUltimos';
import { formatImporte } from '@/shared/format/dinero';

// Spaces and hyphens are dropped before matching, but a plate that fits no form keeps its own
// inner ones: ' ab-c d ' gives 'AB-C D'. Ñ lies outside A-Z, so '2048 KLÑ' fits none.
test.each([
  [' 2048-klm ', '2048 KLM', 'actual'],
  ['C2048KLM', 'C 2048 KLM', 'ciclomotor'],
  ['E2048KLM', 'E 2048 KLM', 'actual'],
  ['M 2048 AB', 'M-2048-AB', null],
  ['M20000', 'M-20000', null],
  ['M20000A', 'M-20000-A', null],
  ['GC2048', 'GC-2048', null],
  [' ab-c d ', 'AB-C D', null],
  ['2048 KLÑ', '2048 KLÑ', null],
])('the plate "%s" reads %s', (matricula, texto, clase) => {
  expect(formatMatricula(matricula)).toEqual({
    texto,
    actual: clase === 'actual',
    ciclomotor: clase === 'ciclomotor',
  });
});

// Numbers get Spanish separators while texts pass through: '84020' stays '84020 km'. The row at
// 23:30 UTC expects the 8th, so it needs a local time zone ahead of UTC. 'constructor' must not
// find an inherited object property.
test.each<[unknown, unknown]>([
  [formatKm(null), '—'],
  [formatKm(0), '0 km'],
  [formatKm(1200), '1200 km'],
  [formatKm(123_450.5), '123.450,5 km'],
  [formatKm('84020'), '84020 km'],
  [formatImporte(''), '—'],
  [formatImporte(0), '0,00 €'],
  [formatImporte('45.5'), '45,50 €'],
  [formatImporte('45,5'), '45,5'],
  [consumoMedioTexto(6.27), '6,3 L/100 km'],
  [consumoMedioTexto(7.04), '7 L/100 km'],
  [formatFechaCorta('2026-03-07'), '7/3/2026'],
  [formatFechaCorta('2026-03-07 23:30:00+00'), '8/3/2026'],
  [formatFechaCorta('marzo 7'), 'marzo 7'],
  [formatFechaCorta(''), '—'],
  [vehiculoNombre(' ', null), 'Vehículo'],
  [vehiculoNombre('Seat', null), 'Seat'],
  [vehiculoNombre('SEAT', 'Seat Ibiza'), 'Seat Ibiza'],
  [vehiculoNombre('Mini Cooper', 'cooper'), 'Mini Cooper'],
  [etiquetasVehiculo('CAMION__rigido', ['C', ' ', 'C1']), ['Camión rígido C', 'Camión rígido C1']],
  [etiquetasVehiculo('camioneta'), ['Camioneta']],
  [etiquetasVehiculo(null, ['B']), ['B']],
  [etiquetasVehiculo(null), []],
  [
    ['moto', 'Moto', 'constructor'].map(materialIconForVehiculo),
    ['two-wheeler', 'directions-car', 'directions-car'],
  ],
])('%j is written as %j', (escrito, esperado) => expect(escrito).toEqual(esperado));

test('the last entries leave out what they lack, but never their date', () => {
  // Parsing must turn the blank amount into null: formatImporte('') would otherwise add '—' after
  // 'Mantenimiento'.
  const detalle = v.parse(detalleSchema, {
    tickets: [{ importe: '20', litros: '12.50', km: 0 }],
    mantenimientos: [{ importe: '', fecha: '2026-01-21', taller: 'Moreno' }],
    ultima_itv_resultado: 'negativa',
    vto_itv: '2026-05-01',
  });
  // The ITV has a result but no date, so it raises the alert without any text.
  expect(resumenUltimos(detalle).map(({ valor, detalle, alerta }) => [valor, detalle, alerta])).toEqual([
    ['20,00 €', '— · 12.50 L · 0 km', undefined],
    ['Mantenimiento', '21/1/2026 · Moreno', undefined],
    [undefined, undefined, true],
  ]);
});
