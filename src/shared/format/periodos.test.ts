/*
 * Pins the ranges, years and labels of the period filter, and the day arithmetic beneath them.
 * Most calls are handed their own today, so those results don't move with the real date.
 */
import {
  diasEntre,
  etiquetaMesCorta,
  fechaCorta,
  hoyMadrid,
  mesDe,
  mismaFechaAnioAnterior,
  nombreMes,
  sumarDias,
} from './diasContables';
import {
  anioAGuardar,
  anioDeParam,
  aniosElegibles,
  etiquetaChip,
  rangoDePeriodo,
  textoRango,
} from './periodos';

/**
 * A Wednesday, so the start of its week, of its month and of its year are three different days.
 */
const HOY = '2026-03-11';

test("Madrid's year begins an hour before UTC's", () =>
  expect(hoyMadrid(new Date('2025-12-31T23:30:00Z'))).toBe('2026-01-01'));

// A running period ends today and not on its last day; only a closed year reaches 31 December.
test.each([
  ['semana', HOY, null, '2026-03-09', HOY],
  ['semana', '2026-03-29', null, '2026-03-23', '2026-03-29'],
  ['semana', '2026-01-01', null, '2025-12-29', '2026-01-01'],
  ['mes', '2026-03-01', null, '2026-03-01', '2026-03-01'],
  ['anio', HOY, null, '2026-01-01', HOY],
  ['anio', HOY, 2025, '2025-01-01', '2025-12-31'],
] as const)('the period %s on %s, of the year %s', (periodo, hoy, anio, desde, hasta) =>
  expect(rangoDePeriodo(periodo, hoy, anio)).toEqual({ desde, hasta }),
);

// One before the first year allowed, one after that of `HOY`, and one that is not whole.
test.each([1999, 2027, 2000.5])('%d is no fiscal year', (anio) =>
  expect(() => rangoDePeriodo('anio', HOY, anio)).toThrow(`Año inválido: ${anio}`),
);

test('the current year is kept as none, and so moves on at New Year', () => {
  expect([2026, 2025, 1999].map((anio) => anioAGuardar(anio, HOY))).toEqual([null, 2025, null]);
  expect(etiquetaChip('anio', null, '2027-01-01')).toBe('Año 2027');
  // No text means the current year, while a text that is refused gives null.
  expect(['', '24', '2024', '2030'].map((texto) => anioDeParam(texto, HOY))).toEqual([
    2026,
    null,
    2024,
    null,
  ]);
});

// The current year is offered even if the list lacks it. In 2002 the fallback stops at 2000, which
// leaves three years instead of five.
test.each([
  [[2000, 1999, 2026], HOY, [2026, 2000]],
  [[], HOY, [2026, 2025, 2024, 2023, 2022]],
  [null, '2002-06-01', [2002, 2001, 2000]],
])('of the years %j, on %s, %j can be chosen', (anios, hoy, elegibles) =>
  expect(aniosElegibles(anios, hoy)).toEqual(elegibles),
);

test.each([
  [HOY, HOY, '11 mar 2026'],
  ['2026-01-01', HOY, 'desde el 1 ene'],
  ['2025-12-29', HOY, 'desde el 29 dic 2025'],
  ['2025-01-01', '2025-09-30', '1 ene – 30 sep 2025'],
  ['2024-12-01', '2025-01-31', '1 dic 2024 – 31 ene 2025'],
])('%s to %s reads "%s"', (desde, hasta, texto) => expect(textoRango({ desde, hasta }, HOY)).toBe(texto));

// The calls stand in the table, so they run while the file loads, before any test. From 1 March
// back to 28 February is two days in 2024, because the 29th lies between.
test.each([
  [diasEntre('2024-03-01', '2024-02-28'), -2],
  [sumarDias('2026-03-28', 4), '2026-04-01'],
  [mismaFechaAnioAnterior('2024-02-29T10:00:00'), '2023-02-28'],
  [fechaCorta('2026-01-05T10:00'), '2026-01-05T10:00'],
  [fechaCorta(''), '—'],
  [mesDe('2026-01-05T10:00'), null],
  [nombreMes('2000-01'), 'Enero 2000'],
  [etiquetaMesCorta('2000-01'), 'ene 00'],
  [etiquetaMesCorta('2026-09'), 'sep'],
  [etiquetaMesCorta('2026-13'), '2026-13'],
])('days and months: %s is %s', (dado, esperado) => expect(dado).toBe(esperado));
