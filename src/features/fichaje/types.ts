export type TipoFichaje = 'entrada' | 'salida';
export type ModoFichaje = 'facial' | 'firma';
export type Modalidad = 'aula' | 'vehiculo';
/** Of the instructor's clock: choosing course and modality, or clocking. */
export type Fase = 'setup' | 'fichando';

/** How a student showed who they are. */
export interface DetalleFichaje {
  metodo: ModoFichaje;
  /** 0 to 100. */
  verificacionPct?: number;
  fotoEvidenciaBase64?: string;
  /** A PNG as a data URL. */
  firmaBase64?: string;
}

/** As it is sent. A field without a value is left out, never null. */
export interface EventoFichaje extends DetalleFichaje {
  /** The platform's key against duplicates. */
  clientUuid: string;
  inscripcionId: number;
  cursoId: number;
  /** 2026-03-10 */
  fecha: string;
  tipo: TipoFichaje;
  /** The device's time, with its offset. */
  hora: string;
  /** The kiosk sends none. */
  modalidad?: Modalidad;
}

/** The platform's verdict on one event. */
export interface ResultadoFichaje {
  clientUuid: string | null;
  /** "creado", "duplicado", "reclasificado_salida" or "error". */
  status: string;
  /** What was recorded; without it, the event's own type. */
  tipoEfectivo: TipoFichaje | null;
  error: string | null;
}

/** What became of an event that a student has just made. */
export type Desenlace =
  | { type: 'registrado'; tipo: TipoFichaje; duplicado: boolean }
  /** Safe on the device. */
  | { type: 'encolado' }
  /** By the platform's verdict, or for lack of one. */
  | { type: 'rechazado'; codigo: string | null }
  /** The request itself was refused. */
  | { type: 'fallido' }
  /** Neither sent nor saved. */
  | { type: 'sinGuardar' };

export interface MarcaFichaje {
  tipo: TipoFichaje;
  /** A date and time with its offset. */
  hora: string;
  /** 09:30 */
  horaLocal: string;
  metodo?: ModoFichaje;
}

/** One enrolment. A person who is in two courses of the day has two. */
export interface AlumnoFichaje {
  inscripcionId: number;
  personaId: number;
  nombre: string;
  /** "aceptado" may be recognised, "pendiente" has not been asked yet, any other signs. */
  consentimiento: string;
  /** Only says whether there is a photo: empty without one. */
  fotoReferenciaUrl: string;
  fichajes: MarcaFichaje[];
}

export interface AlumnoDelDia extends AlumnoFichaje {
  cursoId: number;
  cursoNombre: string;
}

export interface JornadaCurso {
  cursoId: number;
  nombre: string;
  alumnos: AlumnoFichaje[];
}

export interface JornadaKiosko {
  /** The `fecha` of every event that is made on it. */
  fecha: string;
  modo: ModoFichaje;
  dispositivo: { nombre: string };
  jornadas: JornadaCurso[];
  /** `version` goes back with a decision in whatever form it came. */
  textoConsentimiento: { html: string; version: string | number | null } | null;
}

export interface ModoFichajeCurso {
  modo: ModoFichaje;
  jornada: { alumnos: Pick<AlumnoFichaje, 'inscripcionId' | 'fichajes'>[] };
}

export interface DecisionConsentimiento {
  personaId: number;
  decision: 'aceptado' | 'rechazado';
  textoVersion: string | number | null;
}

/** Of the reference faces. */
export interface ProgresoPreparacion {
  /** Rows that have been handled, whether they gave a face or not. */
  done: number;
  total: number;
  /** Nothing is being prepared. */
  ready: boolean;
}
