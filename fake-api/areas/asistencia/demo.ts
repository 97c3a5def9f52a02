import { RETRATO } from '../imagen';

export interface DemoInscrito {
  id: number;
  cursoId: number;
  /** The same in every course of one person. */
  personaId: number;
  nombre: string;
  dni: string | null;
  /** JPEG. */
  foto: Buffer | null;
  fotoAlternativa: Buffer | null;
}

interface DemoRegistro {
  estado: string;
  hora_entrada: string | null;
  hora_salida: string | null;
  observaciones: string | null;
  verificacion_pct: number | null;
  firma_file_id: number | null;
}

/** A session of today. */
export interface DemoSesionCurso {
  id: number;
  cursoId: number;
  curso: string;
  tipo: string;
  tema: string | null;
  inicio: string;
  fin: string;
  horas: number;
  /** By enrolment. */
  registros: Map<number, DemoRegistro>;
}

export interface Aulario {
  /** The accounts that have an instructor's profile, by user, with its name. They all share the day's sessions. */
  profesores: Map<number, string>;
  sesiones: DemoSesionCurso[];
  inscritos: DemoInscrito[];
}

export const CURSOS_HOY = { cap: 301, puntos: 302 };
export const SESIONES_HOY = { terminada: 4101, enCurso: 4102, puntos: 4201 };

export const registroDe = (estado: string): DemoRegistro => ({
  estado,
  hora_entrada: null,
  hora_salida: null,
  observaciones: null,
  verificacion_pct: null,
  firma_file_id: null,
});

/** Enrolment, person, name, document, and whether there is a photo. From 420 on they are of the second course. */
const INSCRITOS: [number, number, string, string | null, boolean][] = [
  [411, 1, 'Alonso Prieto, Sergio', '48291736B', true],
  [412, 2, 'Benítez Roca, Laura', '53107482C', true],
  [413, 3, 'Castaño Gil, Rubén', '70918253M', true],
  [414, 4, 'El Amrani, Youssef', 'Y2345678Z', false],
  [415, 5, 'Fernández de la Torre, María José', '29384756R', true],
  [416, 6, 'Popescu, Andrei', null, false],
  [421, 7, 'Lozano Vera, Tomás', '11840372T', true],
  [422, 8, 'Molina Sanz, Pilar', '05273941H', true],
  [423, 9, 'Ortega Ruiz, Jaime', '44650218W', false],
];

/** At ten, the day's first session is over and signed, and the second has just begun. */
export function aulario(): Aulario {
  const inscritos = INSCRITOS.map(([id, personaId, nombre, dni, conFoto]) => ({
    id,
    cursoId: id < 420 ? CURSOS_HOY.cap : CURSOS_HOY.puntos,
    personaId,
    nombre,
    dni,
    foto: conFoto ? Buffer.from(RETRATO, 'base64') : null,
    fotoAlternativa: null,
  }));

  const cap = { cursoId: CURSOS_HOY.cap, curso: 'CAP Continua Mercancías', tipo: 'CAP' };
  const puntos = {
    cursoId: CURSOS_HOY.puntos,
    curso: 'Recuperación parcial de puntos',
    tipo: 'Recuperación de puntos',
  };
  const sesion = (id: number, curso: typeof cap, de: number, a: number, tema: string | null) => ({
    id,
    ...curso,
    tema,
    inicio: `${String(de).padStart(2, '0')}:00`,
    fin: `${String(a).padStart(2, '0')}:00`,
    horas: a - de,
    registros: new Map<number, DemoRegistro>(),
  });

  const terminada = sesion(SESIONES_HOY.terminada, cap, 8, 10, 'Conducción racional y consumo');
  for (const { id } of inscritos.filter(({ cursoId }) => cursoId === cap.cursoId)) {
    const firmado = { ...registroDe('presente'), verificacion_pct: id === 411 ? 93.4 : null };
    terminada.registros.set(
      id,
      id === 416 ? registroDe('ausente') : { ...firmado, firma_file_id: 70_000 + id },
    );
  }

  return {
    profesores: new Map([
      [2, 'Andrés, Vega Ríos'],
      [3, 'Marta, Gil Prado'],
      [5, 'Inés, Robles Luna'],
    ]),
    sesiones: [
      terminada,
      sesion(SESIONES_HOY.enCurso, cap, 10, 14, 'Tiempos de conducción y tacógrafo'),
      sesion(SESIONES_HOY.puntos, puntos, 16, 18, null),
    ],
    inscritos,
  };
}
