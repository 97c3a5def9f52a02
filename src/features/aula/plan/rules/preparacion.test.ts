/*
 * Checks the plan's rules for dates, option labels and scores on small tables of cases. Several
 * score cases sit at the borders, where the rounded figure and the colour could part ways. The
 * blocks come from one helper, which takes just the figures and the title that a case varies.
 */
import { diasDespues, diasHasta, diaYMes, diaYMesCorto } from './fechas';
import { labelDe } from './opciones';
import { masFlojo, notaDe } from './preparacion';

const bloque = (pctAciertos: number | null, distribucionExamenPct: number, titulo = '') => ({
  codigo: titulo,
  orden: 1,
  titulo,
  semaforo: 'gris',
  distribucionExamenPct,
  pctCompletado: 0,
  totalRespondidas: 0,
  totalEnBanco: 10,
  pctAciertos,
});

const VERDE = '#16a34a';
const AMBAR = '#f59e0b';
const ROJO = '#dc2626';
/**
 * The grey of a missing score, not the lighter one that semaforoDe gives.
 */
const GRIS = '#94a3b8';

test.each([
  ['shares weigh', [bloque(100, 25), bloque(50, 75)], 3, '6,3', AMBAR],
  ['no figure is no right answer', [bloque(100, 50), bloque(null, 50)], 3, '5,0', AMBAR],
  ['a half goes up', [bloque(57.5, 100)], 3, '5,8', AMBAR],
  ['all right', [bloque(100, 100)], 3, '10,0', VERDE],
  ['just 7', [12, 7, 23, 58].map((examen) => bloque(70, examen)), 3, '7,0', VERDE],
  ['7 only by rounding', [bloque(69.6, 100)], 3, '7,0', AMBAR],
  ['5 only by rounding', [bloque(49.99, 100)], 3, '5,0', ROJO],
  ['no shares', [bloque(90, 0)], 3, '—', GRIS],
  ['no test yet', [bloque(90, 100)], 0, '—', GRIS],
])('score: %s', (_, bloques, totalTestsCompletados, nota, color) => {
  const preparacion = {
    bloques,
    totalTestsCompletados,
    semaforoGlobal: 'gris',
    pctAciertosGlobal: null,
    ultimosTests: [],
  };
  expect(notaDe(preparacion)).toMatchObject({ nota, color });
});

test('the weakest block is the first of the lowest, never one without a figure', () => {
  // Blocks c and d tie at 40, and the strict comparison keeps the one met first.
  const bloques = [bloque(null, 10, 'a'), bloque(60, 10, 'b'), bloque(40, 10, 'c'), bloque(40, 10, 'd')];
  expect(masFlojo(bloques)?.titulo).toBe('c');
  expect(masFlojo([bloque(null, 10)])).toBeNull();
});

test.each([
  ['2026-03-10', '2026-03-17', 7],
  ['2026-03-26', '2026-04-02', 7], // the clock goes forward on 29 March
  ['2026-10-22', '2026-10-29', 7], // and back on 25 October
  ['2026-12-31', '2027-01-01', 1],
  ['2026-03-10', '2026-03-01', 0],
])('from %s to %s there are %i days', (hoy, dia, dias) => {
  expect(diasHasta(hoy, dia)).toBe(dias);
  // A day gone by counts as 0, from which the date cannot be found again, so only the other rows
  // are checked both ways.
  if (dias > 0) expect(diasDespues(hoy, dias)).toBe(dia);
});

test('dates in words', () => {
  expect(diaYMes('2026-03-07')).toBe('7 de marzo');
  expect(diaYMesCorto(new Date('2026-09-07T12:00:00+02:00'))).toBe('07 Sept');
});

test.each([
  ['tiempo', 'medio', '~30 min'],
  ['metodo', '', null],
  ['objetivo', 'ayer', null],
] as const)('%s "%s" reads %s', (grupo, code, label) => {
  expect(labelDe(grupo, code)).toBe(label);
});
