import type { DemoPregunta } from './banco';

export interface DemoAcceso {
  estado: string;
  motivo?: string;
  matriculaId: number;
  centroId: number | null;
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

/** What the platform keeps of one student. */
export interface DemoAlumno {
  /** null: no enrolment. */
  acceso: DemoAcceso | null;
  cursos: number[];
  /** Why there is nothing to learn, if so. */
  vacio: { motivo: string; centro: { nombre: string; telefono: string | null } } | null;
  /** What is learned: "tema/301", "pieza/30101", "video/601", "articulo/701". */
  aprendido: Set<string>;
  evaluaciones: DemoEvaluacion[];
  intentos: Map<number, { resultado: string; aciertos: number; num_preguntas: number; intentos: number }>;
  tests: {
    uuid: string;
    categoria: number;
    fecha: string;
    aciertos: number;
    total: number;
    fallos: number[];
  }[];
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

const alumno = (mas: Partial<DemoAlumno>): DemoAlumno => ({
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
export const alumnos = (): Map<number, DemoAlumno> =>
  new Map([
    [
      1,
      alumno({
        aprendido: new Set(['tema/301', 'pieza/30101', 'pieza/30102']),
        persona: {
          nombre: 'Lucía',
          apellido1: 'Marín',
          apellido2: 'Soto',
          dni_nie: '12345678Z',
          telefono: '600 111 222',
          fecha_nacimiento: '2007-05-14T00:00:00.000Z',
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
  ]);
