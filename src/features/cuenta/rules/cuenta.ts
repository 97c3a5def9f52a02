import { enTabla } from '@/shared/format/tabla';

const TIPOS = {
  profesor: 'Profesor',
  empleado: 'Empleado',
  admin: 'Administrador',
  superadmin: 'Administrador',
  contacto: 'Contacto',
  alumno: 'Alumno',
  franquicia: 'Franquicia',
  pro: 'Profesional',
};

export const etiquetaDeTipo = (tipo: string) => enTabla(TIPOS, tipo) ?? tipo;

/** What stands for somebody without a photo. */
export function inicialDe(user: { name?: string; email?: string } | null) {
  const text = user?.name?.trim() || user?.email?.trim() || '?';
  return [...text][0]!.toUpperCase();
}

/** The profile after (1) or before (-1) the active one, round and round; null when that is the active one itself. */
export function perfilVecino<T extends { id: number }>(
  perfiles: T[],
  activo: number | undefined,
  direction: 1 | -1,
) {
  const place = Math.max(
    0,
    perfiles.findIndex(({ id }) => id === activo),
  );
  const vecino = perfiles[(place + direction + perfiles.length) % perfiles.length];
  return perfiles.length > 1 && vecino && vecino.id !== activo ? vecino : null;
}

interface Movement {
  dx: number;
  dy: number;
}

/** A finger on the avatar means a change of profile once it moves clearly up or down. */
export const isVerticalSwipe = ({ dx, dy }: Movement) =>
  Math.abs(dy) > 14 && Math.abs(dy) > 1.5 * Math.abs(dx);

export function swipeDirection({ dy }: Movement): 1 | -1 | null {
  if (Math.abs(dy) <= 24) return null;
  return dy > 0 ? 1 : -1;
}
