import { enTabla } from '@/shared/format/tabla';

const COLOR_ESTADO_INSCRIPCION = {
  Preinscrito: '#f59e0b',
  Inscrito: '#3b82f6',
  Convocado: '#8b5cf6',
  Apto: '#22c55e',
  Baja: '#ef4444',
};

/** The text and the background of the badge with an enrolment's state. */
export function coloresEstadoInscripcion(estado: string | null) {
  const color = enTabla(COLOR_ESTADO_INSCRIPCION, estado) ?? '#6b7280';
  return { color, background: `${color}20` };
}
