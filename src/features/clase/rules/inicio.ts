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

/** The departure km as it was entered, or what is wrong with it. */
export function leerKmSalida(texto: string): { km: number } | { error: string } {
  const km = Number(texto.replace(/[.\s]/g, ''));
  if (km === 0) return { error: 'El km de salida no puede ser 0: lee el cuentakilómetros real.' };
  return Number.isInteger(km) && km > 0
    ? { km }
    : { error: 'Escribe el km de SALIDA (número entero) antes de empezar.' };
}
