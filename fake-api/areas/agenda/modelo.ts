/** What the school knows of its instructors' days. Other areas read and change it through `context.of(agenda)`. */

export interface DemoProfesor {
  /** The instructor's profile, as a session names it. */
  identidadId: number;
  personaId: number;
  nombre: string;
  /** What the instructor has chosen in the settings. */
  preferencias: { vista_agenda: string } & Record<string, unknown>;
}

export interface DemoVehiculo {
  id: number;
  nombre: string;
  matricula: string;
  permisos: string[];
}

export interface DemoMatricula {
  id: number;
  permiso: string;
  numero: string;
  /** Classes paid for and not yet taken. */
  saldo: number;
  fechaAlta: string;
}

export interface DemoAlumno {
  personaId: number;
  nombre: string;
  telefono: string | null;
  inscripcionId: number;
  /** The profile of the instructor to whom the student is assigned. */
  identidadId: number;
  matriculas: DemoMatricula[];
}

interface DemoAsistencia {
  firma_base64?: string;
  firma_file_id?: number;
  registrada_at?: string;
  firma_sha256?: string;
  firma_profesor_file_id?: number;
  firma_profesor_at?: string;
}

export interface DemoClase {
  id: number;
  /** The profile of the instructor who gives it. */
  identidadId: number;
  /** The student's `personaId`. */
  alumnoId: number | null;
  matriculaId: number | null;
  vehiculoId: number | null;
  inicio: Date;
  fin: Date;
  estado: 'planificada' | 'confirmada' | 'en_curso' | 'finalizada' | 'cancelada';
  estadoAlumno: 'asistio' | 'no_show' | null;
  asistencia: DemoAsistencia | null;
  firmaRetirada: { motivo: string; at: string } | null;
  /** The student gave the slot up. */
  liberada: boolean;
  recordadaAt: Date | null;
  /** The step that its closing still lacks. */
  cierrePendiente: 'km' | 'firma_profesor' | null;
  /** Null for an ordinary practical class. */
  tipo: string | null;
  ubicacion: string | null;
  esCursoA: boolean;
}

export interface DemoSesion {
  id: number;
  identidadId: number;
  inicio: Date;
  fin: Date;
  curso: {
    nombre: string;
    centro: string | null;
    codigo: string | null;
    tipoId: number | null;
    color: string | null;
  };
  nAlumnos: number;
  duplicaAlumnos: boolean;
  firmada: boolean;
}

/** A work event, as the agenda's answer has it, and whose it is. */
export interface DemoEvento {
  claseId: number;
  identidadId: number;
  fecha: string;
  inicio: string;
  fin: string;
  etiqueta: string;
  conceptoSlug: string | null;
  pendiente: boolean;
  solicitudId: number | null;
}

export interface Modelo {
  profesores: DemoProfesor[];
  vehiculos: DemoVehiculo[];
  alumnos: DemoAlumno[];
  clases: DemoClase[];
  sesiones: DemoSesion[];
  eventos: DemoEvento[];
}

type NuevaClase = Pick<DemoClase, 'identidadId' | 'alumnoId' | 'inicio' | 'fin'> & Partial<DemoClase>;

/** Adds a class; what is not said of it is that of one just booked. */
export function nuevaClase(modelo: Modelo, datos: NuevaClase): DemoClase {
  const clase: DemoClase = {
    id: datos.id ?? Math.max(4999, ...modelo.clases.map(({ id }) => id)) + 1,
    matriculaId: alumnoDe(modelo, datos)?.matriculas[0]?.id ?? null,
    vehiculoId: null,
    estado: 'planificada',
    estadoAlumno: null,
    asistencia: null,
    firmaRetirada: null,
    liberada: false,
    recordadaAt: null,
    cierrePendiente: null,
    tipo: null,
    ubicacion: null,
    esCursoA: false,
    ...datos,
  };
  modelo.clases.push(clase);
  return clase;
}

export const alumnoDe = ({ alumnos }: Modelo, { alumnoId }: Pick<DemoClase, 'alumnoId'>) =>
  alumnos.find(({ personaId }) => personaId === alumnoId);

export const matriculaDe = (modelo: Modelo, clase: Pick<DemoClase, 'alumnoId' | 'matriculaId'>) =>
  alumnoDe(modelo, clase)?.matriculas.find(({ id }) => id === clase.matriculaId);
