import { unir } from '@/shared/format/texto';

import type { Clase } from '../services/agenda';
import type { MatriculaAlumno } from '../services/alumnos';
import { claseInicioMs } from './clase';

const codigo = (permiso: string | null) => (permiso ?? '').trim().toUpperCase();
const saldo = (matricula: MatriculaAlumno) => matricula.saldo_clases ?? 0;
const alta = (matricula: MatriculaAlumno) => matricula.fecha_alta ?? '';

/** The first of those with the greatest value. */
const mayor = (matriculas: MatriculaAlumno[], valor: (matricula: MatriculaAlumno) => number | string) =>
  matriculas.reduce((mejor, otra) => (valor(otra) > valor(mejor) ? otra : mejor));

/**
 * The enrolment to charge a class to, among those that the vehicle serves: that of the student's last class, else the
 * one with most classes left, else the newest. Null leaves the choice to the instructor.
 */
export function matriculaPorDefecto(
  matriculas: MatriculaAlumno[],
  permisosVehiculo: string[] | null,
  categoria: string | null,
): number | null {
  const permisos = (permisosVehiculo ?? []).map(codigo).filter(Boolean);
  const candidatas =
    matriculas.length > 1 && permisos.length > 0
      ? matriculas.filter((una) => permisos.includes(codigo(una.permiso_codigo)))
      : matriculas;
  if (candidatas.length === 0) return null;
  const deSiempre =
    codigo(categoria) && candidatas.find((una) => codigo(una.permiso_codigo) === codigo(categoria));
  return (deSiempre || mayor(candidatas, candidatas.some((una) => saldo(una) > 0) ? saldo : alta))
    .id_matricula;
}

/** The student's class that began last; their first one when none has begun. */
export function claseDeReferencia(clases: Clase[], personaId: number, ahora: number): Clase | undefined {
  const suyas = clases
    .filter((clase) => claseInicioMs(clase) > 0 && clase.alumnos.some((uno) => uno.persona_id === personaId))
    .sort((a, b) => claseInicioMs(a) - claseInicioMs(b));
  return suyas.findLast((clase) => claseInicioMs(clase) <= ahora) ?? suyas[0];
}

/** B · nº 1042 · saldo 3 */
export const etiquetaMatricula = ({ permiso_codigo, numero_matricula, saldo_clases }: MatriculaAlumno) =>
  unir(
    permiso_codigo ?? 'Sin permiso',
    numero_matricula && `nº ${numero_matricula}`,
    saldo_clases !== null && `saldo ${saldo_clases}`,
  );
