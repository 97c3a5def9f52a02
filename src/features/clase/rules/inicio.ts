const ANTELACION_MS = 30 * 60_000;

export interface ClaseAEmpezar {
  vehiculoId: number | null;
  estado: string;
  asistenciaRegistrada: boolean;
  /** Not a number when the timestamp can't be read. */
  inicioMs: number;
  finMs: number;
}

/** Whether it matters if the class was started: only one with a vehicle is, and only until it is over. */
export const tieneInicio = ({ vehiculoId, estado }: ClaseAEmpezar) =>
  vehiculoId !== null && ['planificada', 'confirmada', 'en_curso'].includes(estado);

/** From half an hour before its start until its end. */
export const sePuedeEmpezar = (clase: ClaseAEmpezar, ahora: number) =>
  tieneInicio(clase) &&
  clase.estado !== 'en_curso' &&
  !clase.asistenciaRegistrada &&
  ahora >= clase.inicioMs - ANTELACION_MS &&
  !(ahora > clase.finMs);
