/*
 * Covers the week of appointments and its wording: the seven days are generated, appointments are
 * distributed over them, and each day gets its header. Further cases pin the texts for services,
 * states and dates that have no entry or an unexpected form.
 */
import { isoDe } from '@/shared/format/calendario';
import { generarSemana7 } from '@/shared/format/dias';

import type { Cita } from '../../services/citas';
import { citasPorDia, tituloDia } from './semana';
import { aspectoEstado, formatFechaLarga, tipoServicioLabel } from './textos';

// Adding 24 hours at a time would drift off midnight in the weeks where the clock changes. The
// late hours also check that the time of day does not push the result into another week.
test.each([
  ['New Year', new Date(2025, 0, 1, 15), '2024-12-30', '2025-01-05'],
  ['the Sunday on which summer time begins', new Date(2026, 2, 29, 23, 30), '2026-03-23', '2026-03-29'],
  ['the Sunday on which it ends', new Date(2026, 9, 25, 23, 30), '2026-10-19', '2026-10-25'],
  ['the Monday after', new Date(2026, 9, 26), '2026-10-26', '2026-11-01'],
])('the week of %s is seven midnights from Monday', (_name, dia, lunes, domingo) => {
  const semana = generarSemana7(dia);
  expect([isoDe(semana[0]!), isoDe(semana[6]!)]).toEqual([lunes, domingo]);
  expect(semana.map((uno) => uno.getHours())).toEqual(Array(7).fill(0));
});

test('each day has its appointments by their hour, and a header that counts them', () => {
  const hoy = new Date(2026, 2, 10);
  // The week runs from 9 to 15 March, so number 6 falls outside it. Numbers 2 and 3 share an hour
  // and keep their order, although one date carries a time.
  const citas = [
    { id: 1, fecha: '2026-03-10', hora_inicio: '12:00:00' },
    { id: 2, fecha: '2026-03-10T00:00:00Z', hora_inicio: '09:00:00' },
    { id: 3, fecha: '2026-03-10', hora_inicio: '09:00:00' },
    { id: 4, fecha: '2026-03-10', hora_inicio: null },
    { id: 5, fecha: '2026-03-15', hora_inicio: '10:00' },
    { id: 6, fecha: '2026-03-16', hora_inicio: '10:00' },
  ] as Cita[];
  const dias = citasPorDia(generarSemana7(hoy), citas);
  expect(dias.map((dia) => dia.citas.map(({ id }) => id))).toEqual([[], [4, 2, 3, 1], [], [], [], [], [5]]);
  expect([0, 1, 6].map((i) => tituloDia(dias[i]!, hoy))).toEqual([
    'Lun, 9 mar · Sin citas',
    'HOY · Mar, 10 mar · 4 citas',
    'Dom, 15 mar · 1 cita',
  ]);
});

// 'constructor' exists on every plain object, so this row fails if the label lookup accepts
// inherited keys.
test.each([
  ['iva_trimestral', 'sobra', 'IVA'],
  ['otro', 'Baja temporal', 'Otro: Baja temporal'],
  ['otro', null, 'Otro'],
  ['constructor', null, 'constructor'],
])('the service %s with the text %s reads "%s"', (tipo_servicio, tipo_servicio_otro, label) =>
  expect(tipoServicioLabel({ tipo_servicio, tipo_servicio_otro })).toBe(label),
);

test('a state that the app does not know is shown as it comes, on grey', () =>
  expect(aspectoEstado('aplazada')).toEqual({ label: 'aplazada', bg: '#e5e7eb', fg: '#374151' }));

// A date with a time is not a plain day and comes back unchanged.
test.each([
  ['2026-03-11', 'Miércoles, 11 de marzo de 2026'],
  ['2026-03-11T00:00:00Z', '2026-03-11T00:00:00Z'],
])('the date %s is headed "%s"', (fecha, larga) => expect(formatFechaLarga(fecha)).toBe(larga));
