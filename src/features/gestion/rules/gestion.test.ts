/*
 * Checks the office's small pure rules with tables of cases: a row holds the input and the result
 * it must give. The values of a row also fill the placeholders of the test's title in order, so
 * moving a column changes both. Nothing is shared between rows.
 */
import { fechasCurso } from './fechasCurso';
import { gestionesVisibles } from './gestiones';
import { altosDeBarras, avisosDelMes } from './horas';
import { mesCorto, mesLabel, mesOffset } from './meses';
import { nombreCompletoProfesor } from './nombreCompletoProfesor';
import { canModule } from './permisos';
import { eurosEnteros } from '@/shared/format/dinero';

// A permission counts when it is the module's name or begins with that name and a dot:
// "personal.nominas" does, "personalizar" does not. Letter case matters, and the role "admin"
// opens nothing by itself.
it.each([
  [{ role: 'superadmin' }, true],
  [{ permisos: ['*'] }, true],
  [{ permisos: ['gestoria', 'personal'] }, true],
  [{ permisos: ['personal.nominas'] }, true],
  [{ permisos: ['personalizar'] }, false],
  [{ permisos: ['Personal', 'rrhh', 'otro.personal', 'gestoria.*'] }, false],
  [{ role: 'admin' }, false],
  [null, false],
])('%j opens "personal": %s', (user, abierto) => expect(canModule(user, 'personal')).toBe(abierto));

// The areas come in the order of the table, not of the permissions, and "personal" has no quick
// actions.
it.each([
  [['personal'], []],
  [
    ['gestoria', 'autoescuela'],
    ['Autoescuela', 'Gestoría'],
  ],
])('%j has the quick actions of %j', (permisos, areas) =>
  expect(gestionesVisibles({ permisos }).map(({ titulo }) => titulo)).toEqual(areas),
);

it.each([
  [' Andrés ', ' Vega Ríos ', 'Andrés Vega Ríos'],
  ['Andrés Vega Ríos', 'VEGA RÍOS', 'Andrés Vega Ríos'],
  ['Mariano', 'Ano', 'Mariano'],
  ['Vega Andrés', 'Vega', 'Vega Andrés Vega'],
  ['', 'Vega', 'Vega'],
  ['Andrés', null, 'Andrés'],
  [null, null, ''],
])('%j and %j are called %j', (nombre, apellidos, completo) =>
  expect(nombreCompletoProfesor(nombre, apellidos)).toBe(completo),
);

it.each([
  ['2026-01', -1, '2025-12', 'Diciembre 2025', 'Dic'],
  ['2025-12', 1, '2026-01', 'Enero 2026', 'Ene'],
  ['2026-03', -18, '2024-09', 'Septiembre 2024', 'Sept'],
])('%s and %i months are %s', (desde, meses, mes, largo, corto) =>
  expect([mesOffset(desde, meses), mesLabel(mes), mesCorto(mes)]).toEqual([mes, largo, corto]),
);

// With a top of 40, 10 hours give 27.5, rounded to 28. The top is at least 1, so half an hour
// alone gives 55 and not a full bar; 1 of 160 would give 1 and is raised to 4.
it.each([
  [
    [10, 20, 40],
    [28, 55, 110],
  ],
  [
    [0, 0],
    [4, 4],
  ],
  [
    [0, 0.5],
    [4, 55],
  ],
  [
    [1, 160],
    [4, 110],
  ],
])('%j hours make bars of %j', (totales, altos) => expect(altosDeBarras(totales)).toEqual(altos));

it.each([
  [0, 0, []],
  [
    1,
    2,
    [
      '1 clase dada sin firma del alumno (computan; refirmar)',
      '2 sesiones firmadas sin duración (no computan)',
    ],
  ],
  [
    2,
    1,
    [
      '2 clases dadas sin firma del alumno (computan; refirmar)',
      '1 sesión firmada sin duración (no computan)',
    ],
  ],
])('warns of %i unsigned and %i without a duration', (sinFirma, sinDuracion, avisos) =>
  expect(avisosDelMes(sinFirma, sinDuracion)).toEqual(avisos),
);

// Halves round away from zero, and -0.2 must not leave a minus sign before the 0.
it.each([
  [249.5, '250€'],
  [-0.5, '-1€'],
  [-0.2, '0€'],
  [12_500, '12500€'],
])('%d euros read %s', (importe, texto) => expect(eurosEnteros(importe)).toBe(texto));

// At 22:00 UTC on 31 August it is already 1 September in Spanish summer time, and that is the day
// expected.
it.each([
  ['2026-03-09', '2026-08-31T22:00:00.000Z', '09 mar - 01 sept'],
  ['2026-03-09', null, '09 mar'],
  ['pronto', null, ''],
])('a course from %s to %s reads %j', (inicio, fin, texto) => expect(fechasCurso(inicio, fin)).toBe(texto));
