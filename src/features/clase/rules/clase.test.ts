/*
 * Pins the rules that decide what a class offers: its panel controls, when it can be started, how
 * a typed departure km is read and what re-dating sends. The rules take the current time as an
 * argument, so each case passes its own instant instead of faking the clock. Most cases vary one
 * confirmed class of 10:00 to 10:45 on 10 March 2026.
 */
import type { Clase } from '@/features/agenda';

import { controlesDe } from './controles';
import { sePuedeEmpezar } from './inicio';
import { leerKmSalida } from './km';
import { duracionesCon, eleccionDe, reprogramacionDe } from './reprogramacion';

/**
 * The fixed +01:00 is Madrid's winter offset, so it suits only dates before the change on 29
 * March. The day goes in unpadded and needs two digits.
 */
const a = (hora: string, dia = 10) => Date.parse(`2026-03-${dia}T${hora}:00+01:00`);

const clase = (cambios: Partial<Clase> = {}) =>
  ({
    fecha_hora_inicio: '2026-03-10 10:00:00+01',
    fecha_hora_fin: '2026-03-10 10:45:00+01',
    estado: 'confirmada',
    estado_alumno: null,
    alumnos: [{ inscripcion_id: 701 }],
    notas: null,
    firma_retirada: null,
    vehiculo_id: 301,
    tipo_clase: null,
    ...cambios,
  }) as Clase;

/**
 * These fragments are spread over the base class, and a later spread wins where both set a field.
 */
const FIRMADA = { notas: '{"asistencia":{"firma_file_id":7}}' };
const RETIRADA = { firma_retirada: { motivo: '', at: null } };
const NO_SHOW = { estado: 'finalizada', estado_alumno: 'no_show' };
const EDITA = 'editarFecha cambiarVehiculo editarRecogida';

// Names stand in the order in which controlesDe returns its properties; reordering them there
// breaks these strings. At 10:00 sharp the class no longer counts as future, so pasarLista
// appears, as it does when the start can't be read. Two minutes past midnight's eve, the no-show
// loses only deshacerNoShow, since the day differs.
test.each<[string, Partial<Clase>, number, string]>([
  ['planned, to come', { estado: 'planificada' }, a('09:59'), `${EDITA} confirmar anular`],
  ['confirmed, to come', {}, a('09:59'), `${EDITA} evaluarFicha anular`],
  ['confirmed, begun', {}, a('10:00'), `${EDITA} evaluarFicha pasarLista anular`],
  ['without a student', { alumnos: [] }, a('10:00'), `${EDITA} pasarLista anular`],
  [
    'with an unreadable start',
    { fecha_hora_inicio: '' },
    a('09:00'),
    `${EDITA} evaluarFicha pasarLista anular`,
  ],
  ['running', { estado: 'en_curso' }, a('10:10'), 'editarFecha cambiarVehiculo evaluarFicha pasarLista'],
  ['signed', FIRMADA, a('11:00'), 'cambiarVehiculo editarRecogida km evaluarFicha'],
  [
    'signed, on foot',
    { ...FIRMADA, estado: 'finalizada', vehiculo_id: null },
    a('11:00'),
    'cambiarVehiculo evaluarFicha',
  ],
  ['withdrawn', { ...RETIRADA, estado: 'planificada' }, a('11:00'), ''],
  [
    'signed again',
    { ...RETIRADA, ...FIRMADA, estado: 'finalizada' },
    a('11:00'),
    'cambiarVehiculo km evaluarFicha',
  ],
  ['cancelled', { estado: 'cancelada' }, a('11:00'), ''],
  ['a no-show of today', NO_SHOW, a('23:59'), 'editarFecha cambiarVehiculo evaluarFicha deshacerNoShow'],
  ['a no-show of yesterday', NO_SHOW, a('00:01', 11), 'editarFecha cambiarVehiculo evaluarFicha'],
])('the controls of a class that is %s', (_caso, cambios, ahora, ofrecidos) => {
  const controles = Object.entries(controlesDe(clase(cambios), ahora));
  expect(controles.flatMap(([nombre, si]) => (si ? [nombre] : [])).join(' ')).toBe(ofrecidos);
});

// Both ends are inclusive: 09:29 is too early, 09:30 and 10:45 pass, 10:46 is too late.
// Comparisons with NaN are false, so an unreadable end sets no limit, while an unreadable start
// forbids starting.
test.each([
  ['09:29', {}, false],
  ['09:30', {}, true],
  ['10:45', { estado: 'planificada' }, true],
  ['10:46', {}, false],
  ['18:00', { finMs: NaN }, true],
  ['10:00', { inicioMs: NaN }, false],
  ['10:00', { vehiculoId: null }, false],
  ['10:00', { estado: 'en_curso' }, false],
  ['10:00', { estado: 'cancelada' }, false],
  ['10:00', { asistenciaRegistrada: true }, false],
])('starting at %s with %o', (hora, cambios, puede) => {
  const base = { vehiculoId: 301, estado: 'confirmada', asistenciaRegistrada: false };
  expect(sePuedeEmpezar({ ...base, inicioMs: a('10:00'), finMs: a('10:45'), ...cambios }, a(hora))).toBe(
    puede,
  );
});

// Dots and spaces are stripped before parsing, so "84.210 " gives 84210. Empty text parses as 0
// and gets the message about zero; a comma or a minus sign gets the one about whole numbers.
test.each([
  ['84.210 ', { km: 84_210 }],
  ['', { error: expect.stringContaining('no puede ser 0') }],
  ['12,5', { error: expect.stringContaining('número entero') }],
  ['-3', { error: expect.stringContaining('número entero') }],
])('the departure km "%s"', (texto, leido) => expect(leerKmSalida(texto)).toEqual(leido));

test.each([
  [null, false, undefined],
  [null, true, 'Examen Circulación'],
  ['Examen Pista', true, undefined],
  ['Examen Pista', false, null],
])('re-dating a class of type %s as exam: %s keeps its odd times', (tipo_clase, examen, tipoClase) => {
  // Ten past ten to eleven is 50 minutes, not a usual duration, so it must join the list in its
  // sorted place.
  const horas = { fecha_hora_inicio: '2026-03-10 10:10:00+01', fecha_hora_fin: '2026-03-10 11:00:00+01' };
  const alAbrir = eleccionDe(clase({ ...horas, tipo_clase }), new Date(a('08:00')));
  expect(duracionesCon(alAbrir.duracion)).toEqual([45, 50, 60, 90, 120]);
  // toEqual treats an undefined tipoClase like an absent one: the type is left out while the exam
  // flag is unchanged. Null is different, as it clears the type.
  expect(reprogramacionDe({ ...alAbrir, examen }, alAbrir.examen)).toEqual({
    fecha: '2026-03-10',
    hora: 10,
    minuto: 10,
    duracionMin: 50,
    tipoClase,
  });
});
