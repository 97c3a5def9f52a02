/*
 * Checks how rows are grouped into persons and how a face is then matched against them. Faces are
 * unit vectors given by an angle, so likeness can be read from the degrees between them. The
 * persons are built once and shared by the cases, which vary the face and the time since each
 * person was last handed over.
 */
import type { AlumnoDelDia } from '../types';
import { personasConCara, reconocer } from './reconocer';

/** Faces as directions: the closer two angles, the more alike. */
const cara = (grados: number) =>
  Float32Array.of(Math.cos((grados * Math.PI) / 180), Math.sin((grados * Math.PI) / 180));

const fila = (inscripcionId: number, personaId: number, nombre: string) =>
  ({ inscripcionId, personaId, nombre }) as AlumnoDelDia;

const [ANA, EVA, LUIS] = [1, 2, 3];
const FILAS = [
  fila(10, ANA, 'Ana'),
  fila(11, ANA, 'Ana'),
  fila(20, EVA, 'Eva'),
  fila(30, LUIS, 'Luis'),
  fila(12, ANA, 'Ana'),
];
// Ana's first row has no face, and her last has one that is nobody's.
const CARAS: Record<number, number> = { 11: 0, 20: 10, 30: 120, 12: 240 };
/**
 * Tested with "in", as Ana's angle of 0 would otherwise pass for no face.
 */
const personas = personasConCara(FILAS, (id) => (id in CARAS ? cara(CARAS[id]!) : undefined));

test('a person in several courses is one face, with the rows that have one', () => {
  expect(personas.map(({ ref }) => ref.alumnos.map((uno) => uno.inscripcionId))).toEqual([
    [11, 12],
    [20],
    [30],
  ]);
});

// The stranger at 240 equals the face of Ana's row 12, yet matches nobody, because the reference
// is that of row 11. At 8 degrees Eva is 2 away and Ana 8, hence Eva first.
test.each<[string, number, [persona: number, haceMs: number][], string, string[]]>([
  ['a stranger', 240, [], 'ninguno', []],
  ['a clear face', 120, [], 'unico', ['Luis']],
  ['who stays in view', 120, [[LUIS, 59_999]], 'en_pausa', []],
  ['who is back after a minute', 120, [[LUIS, 60_000]], 'unico', ['Luis']],
  ['two alike, the best first', 8, [], 'ambiguo', ['Eva', 'Ana']],
  ['the lookalike of who has just clocked', 8, [[EVA, 3000]], 'ambiguo', ['Ana']],
  [
    'two alike who have both clocked',
    8,
    [
      [EVA, 3000],
      [ANA, 9000],
    ],
    'en_pausa',
    [],
  ],
])('%s', (_, grados, pausas, kind, nombres) => {
  const ahora = 1_000_000;
  // Each pause is given as an age and turned into a moment: 59,999 ms ago is still paused, and
  // exactly 60,000 is not.
  const quien = reconocer(
    cara(grados),
    personas,
    new Map(pausas.map(([id, hace]) => [id, ahora - hace])),
    ahora,
  );
  // One list for both kinds of match, empty for the others, so that a single assertion covers
  // them.
  const candidatos =
    quien.kind === 'unico' ? [quien.candidato] : quien.kind === 'ambiguo' ? quien.candidatos : [];
  expect([quien.kind, candidatos.map(({ nombre }) => nombre)]).toEqual([kind, nombres]);
});
