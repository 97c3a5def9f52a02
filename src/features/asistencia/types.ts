/** In the order in which a tap on a row's badge goes through them. */
export const ESTADOS_ASISTENCIA = ['presente', 'ausente', 'retraso', 'justificado', 'na'] as const;
export type EstadoAsistencia = (typeof ESTADOS_ASISTENCIA)[number];

/** One session of one course. */
export interface IdsSesion {
  cursoId: number;
  sesionId: number;
}

/** In degrees. */
export interface Posicion {
  lat: number;
  lng: number;
}

/** What a roll says of one student. */
export interface Marca {
  /** One of `ESTADOS_ASISTENCIA`, or a state that only the platform knows, which goes back to it as it came. */
  estado: string | null;
  observaciones: string | null;
  verificacion_pct: number | null;
}

/** By enrolment. */
export type Marcas = Record<number, Partial<Marca>>;

/** A row of the roll on the device. */
export interface AlumnoSesion extends Marca {
  id_inscripcion: number;
  nombre_completo: string;
  dni_nie: string | null;
  /** The platform's own; the device never sets them. */
  hora_entrada: unknown;
  hora_salida: unknown;
  tiene_foto_referencia: boolean;
  /** Stored on the platform, or marked on the device. */
  isRegistered: boolean;
  firma_file_id: number | null;
}

/** A row as it is sent for saving. */
export interface RegistroAsistencia extends Marca {
  id_inscripcion: number;
  estado: string;
  hora_entrada: unknown;
  hora_salida: unknown;
  lat: number | null;
  lng: number | null;
}
