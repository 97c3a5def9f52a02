import { errorField } from '@/shared/api/ApiError';
import { statusDe } from '@/shared/api/statusDe';
import { enTabla } from '@/shared/format/tabla';

/** For marking a step or a topic as learned. */
const TEXTOS = {
  no_manual: 'Este paso se marca solo al completarlo.',
  requiere_evaluacion: 'Este tema se da por aprendido al aprobar la evaluación.',
  aprobado_por_evaluacion: 'Aprobaste la evaluación de este tema: no se puede desmarcar.',
};

/** Why something could not be marked, or unmarked, as learned. */
export function mensajeErrorMarca(error: unknown): string {
  const texto = enTabla(TEXTOS, errorField(error, 'error'));
  if (texto) return texto;
  return statusDe(error) === 404 ? 'Esto ya no está disponible.' : 'No se pudo guardar. Inténtalo de nuevo.';
}
