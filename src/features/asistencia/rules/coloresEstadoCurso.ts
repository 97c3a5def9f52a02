import { enTabla } from '@/shared/format/tabla';

const GRIS = '#6b7280';

const COLORES = {
  Abierto: '#22c55e',
  Impartiendose: '#3b82f6',
  Finalizado: GRIS,
  Cancelado: '#ef4444',
  Completo: '#8b5cf6',
};

/** The text and the background of the badge with a course's state. */
export function coloresEstadoCurso(estado: string | null) {
  const color = enTabla(COLORES, estado) ?? GRIS;
  return { color, background: `${color}20` };
}
