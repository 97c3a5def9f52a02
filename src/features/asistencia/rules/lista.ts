import type { ListaSesion } from '../services/listas';
import {
  type AlumnoSesion,
  type EstadoAsistencia,
  ESTADOS_ASISTENCIA,
  type Marca,
  type Marcas,
  type Posicion,
  type RegistroAsistencia,
} from '../types';

const SIN_REGISTRO = {
  estado: null,
  hora_entrada: null,
  hora_salida: null,
  observaciones: null,
  verificacion_pct: null,
  firma_file_id: null,
  isRegistered: false,
};

/** Those with a stored row come first. */
export const alumnosDe = ({ registros, inscritos_sin_registro }: ListaSesion): AlumnoSesion[] => [
  ...registros.map((registro) => ({ ...registro, isRegistered: true })),
  ...inscritos_sin_registro.map((inscrito) => ({ ...inscrito, ...SIN_REGISTRO })),
];

/** Lays marks over the rows; what a mark does not name stays. */
export const conMarcas = (alumnos: AlumnoSesion[], marcas: Marcas) =>
  alumnos.map((alumno) => {
    const marca = marcas[alumno.id_inscripcion];
    return marca ? { ...alumno, ...marca, isRegistered: true } : alumno;
  });

/** What rows that were sent or queued say of each student; of two for one student, the later holds. */
export const marcasDe = (registros: RegistroAsistencia[]): Record<number, Marca> =>
  Object.fromEntries(
    registros.map(({ id_inscripcion, estado, observaciones, verificacion_pct }) => [
      id_inscripcion,
      { estado, observaciones, verificacion_pct },
    ]),
  );

/** The rows that have a state, as they are sent. */
export const buildRegistros = (alumnos: AlumnoSesion[], posicion?: Posicion | null): RegistroAsistencia[] =>
  alumnos.flatMap(({ id_inscripcion, estado, hora_entrada, hora_salida, observaciones, verificacion_pct }) =>
    estado
      ? {
          id_inscripcion,
          estado,
          hora_entrada,
          hora_salida,
          observaciones,
          verificacion_pct,
          lat: posicion?.lat ?? null,
          lng: posicion?.lng ?? null,
        }
      : [],
  );

export const cuantosEstan = (alumnos: AlumnoSesion[], estado: EstadoAsistencia) =>
  alumnos.filter((alumno) => alumno.estado === estado).length;

/** Null for a row without a state, or with one that the app does not know. */
export const estadoConocido = ({ estado }: Marca) => ESTADOS_ASISTENCIA.find((uno) => uno === estado) ?? null;

export const siguienteEstado = (estado: EstadoAsistencia) =>
  ESTADOS_ASISTENCIA[(ESTADOS_ASISTENCIA.indexOf(estado) + 1) % ESTADOS_ASISTENCIA.length]!;

export const puedeFirmar = ({ isRegistered, firma_file_id, estado }: AlumnoSesion) =>
  isRegistered && firma_file_id === null && (estado === 'presente' || estado === 'retraso');
