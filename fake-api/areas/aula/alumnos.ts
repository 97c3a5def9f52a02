/*
 * Defines what is kept of each student and builds the starting set, keyed by account. `alumno`
 * supplies a complete record that each student overrides in part, and `examen` makes past tests
 * dated back from the day given. The routes of the area change these records in place, so they
 * hold the state of the run. `falladas` derives its result from the tests at each call, so nothing
 * has to be kept in step.
 */
import { instante, masDias } from '../../madrid';
import { type DemoPregunta, MEZCLADAS } from './banco';

interface DemoAcceso {
  /**
   * "activa" is the state that opens the area; with any other one, `motivo` is what the student
   * gets as the reason.
   */
  estado: string;
  motivo?: string;
  matriculaId: number;
  centroId: number | null;
  /**
   * Ids of `CATEGORIAS`, answered in this order.
   */
  categorias: number[];
}

export interface DemoEvaluacion {
  id: number;
  pieza: number;
  inicio: string;
  terminado: boolean;
  preguntas: DemoPregunta[];
  respuestas: Map<number, number>;
}

/**
 * `preguntas` and `fallos` hold question ids, and `fallos` is a subset of `preguntas`.
 */
interface DemoTest {
  uuid: string;
  categoria: number;
  fecha: string;
  aciertos: number;
  total: number;
  preguntas: number[];
  fallos: number[];
}

/** What the platform keeps of one student. */
export interface DemoAlumno {
  /** null: no enrolment. */
  acceso: DemoAcceso | null;
  /**
   * Ids of `CURSOS`; a course that is not here answers 404 to the student.
   */
  cursos: number[];
  /** Why there is nothing to learn, if so. */
  vacio: { motivo: string; centro: { nombre: string; telefono: string | null } } | null;
  /** What is learned: "tema/301", "pieza/30101", "video/601", "articulo/701". */
  aprendido: Set<string>;
  evaluaciones: DemoEvaluacion[];
  /**
   * By the id of the evaluation step, such as 30204. A step without an entry is sent with null as
   * its last test.
   */
  intentos: Map<number, { resultado: string; aciertos: number; num_preguntas: number; intentos: number }>;
  /** The last one first. */
  tests: DemoTest[];
  /**
   * Questions already reviewed as cards. Their number is taken from the size of the bank to tell
   * how many are left.
   */
  repasadas: Set<number>;
  persona: Record<string, string | null>;
  onboarding: Record<string, unknown> & { completed: boolean };
  juego: {
    xpTotal: number;
    xpHoy: number;
    metaDiaria: number;
    racha: number;
    rachaMaxima: number;
    escudos: number;
    ligaOptIn: boolean;
    apodo: string;
  };
}

/** The questions that a student got wrong the last time they came up. */
export function falladas({ tests }: DemoAlumno) {
  const ultimas = new Map<number, boolean>();
  // Goes from the oldest test to the newest, so the last result of a question overwrites the
  // earlier ones. For account 1, the question at position 11 of `MEZCLADAS` was wrong twelve days
  // ago and right two days ago, so it is not in the set. The copy matters: `reverse` works in
  // place and would turn the student's own list around.
  for (const { preguntas, fallos } of [...tests].reverse())
    preguntas.forEach((id) => ultimas.set(id, fallos.includes(id)));
  return new Set([...ultimas].filter(([, mal]) => mal).map(([id]) => id));
}

/** An exam of 30 questions of some days ago, with these of them wrong. */
function examen(dia: string, hora: string, desde: number, mal: number[]): DemoTest {
  const fecha = instante(dia, hora).toISOString();
  const preguntas = MEZCLADAS.slice(desde, desde + 30).map(({ id }) => id);
  // `mal` holds positions within this exam, from 0, not question ids. An exam that starts at 10
  // with a 3 in `mal` has position 13 of `MEZCLADAS` wrong.
  const fallos = mal.map((i) => preguntas[i]!);
  const total = preguntas.length;
  // The date doubles as the id, so two exams of one student need different times.
  return { uuid: fecha, categoria: 1, fecha, total, aciertos: total - fallos.length, preguntas, fallos };
}

/**
 * The fields given replace the default ones whole: a partial `juego` would lose its other figures.
 * The sets and maps are created at each call, so no two students share one by default.
 */
export const alumno = (mas: Partial<DemoAlumno>): DemoAlumno => ({
  acceso: { estado: 'activa', matriculaId: 5001, centroId: 12, categorias: [1] },
  cursos: [31],
  vacio: null,
  aprendido: new Set(),
  evaluaciones: [],
  intentos: new Map(),
  tests: [],
  repasadas: new Set(),
  persona: {},
  onboarding: { completed: true },
  juego: {
    xpTotal: 0,
    xpHoy: 0,
    metaDiaria: 50,
    racha: 0,
    rachaMaxima: 0,
    escudos: 0,
    ligaOptIn: false,
    apodo: '',
  },
  ...mas,
});

/** The students by their account. */
export const alumnos = (hoy: string): Map<number, DemoAlumno> =>
  new Map([
    [
      1,
      alumno({
        aprendido: new Set(['tema/301', 'pieza/30101', 'pieza/30102']),
        tests: [
          examen(masDias(hoy, -2), '19:20', 10, [3, 17]),
          examen(masDias(hoy, -6), '18:05', 30, [1, 8, 12, 19, 26]),
          examen(masDias(hoy, -12), '20:40', 0, [2, 5, 6, 11, 14, 20, 23, 28]),
        ],
        persona: {
          nombre: 'Lucía',
          apellido1: 'Marín',
          apellido2: 'Soto',
          dni_nie: '12345678Z',
          telefono: '612 345 678',
          fecha_nacimiento: '2005-04-17T00:00:00.000Z',
        },
        onboarding: {
          completed: true,
          objetivoTipo: 'dos_meses',
          experiencia: 'algo',
          metodoPreferido: 'variado',
          tiempoDiario: 'medio',
        },
        juego: {
          xpTotal: 620,
          xpHoy: 35,
          metaDiaria: 50,
          racha: 4,
          rachaMaxima: 9,
          escudos: 2,
          ligaOptIn: false,
          apodo: '',
        },
      }),
    ],
    [
      5,
      alumno({
        acceso: { estado: 'activa', matriculaId: 5002, centroId: 12, categorias: [2, 1] },
        cursos: [32, 31],
        persona: { nombre: 'Inés', apellido1: 'Robles', apellido2: 'Luna' },
      }),
    ],
    [
      21,
      alumno({
        acceso: { estado: 'activa', matriculaId: 5003, centroId: 12, categorias: [1] },
        persona: { nombre: 'Hugo', apellido1: 'Prieto', apellido2: 'Lara' },
        onboarding: { completed: false },
      }),
    ],
    [22, alumno({ acceso: { estado: 'pendiente', matriculaId: 5004, centroId: 12, categorias: [1] } })],
  ]);
