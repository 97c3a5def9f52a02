import type { AccesoAula } from '../services/acceso';

type AlumnoGating =
  { type: 'cuenta-pendiente'; estado: string; motivo?: string } | { type: 'registro' } | null;

/** Where somebody belongs whose access to the student area is not active; null lets them stay. */
export function resolveAlumnoGating({
  estado,
  motivo,
  identidadTipo,
}: Pick<AccesoAula, 'estado' | 'motivo'> & { identidadTipo: string | null | undefined }): AlumnoGating {
  if (estado === 'pendiente') return { type: 'cuenta-pendiente', estado };
  if (estado === 'rechazada') return { type: 'cuenta-pendiente', estado, ...(motivo && { motivo }) };
  if (estado === 'sin_matricula' && identidadTipo === 'alumno') return { type: 'registro' };
  return null;
}
