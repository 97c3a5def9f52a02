import { isApiError } from '@/shared/api/ApiError';

const TEXTOS: Record<string, string> = {
  no_manual: 'Este paso se marca solo al completarlo.',
  requiere_evaluacion: 'Este tema se da por aprendido al aprobar la evaluación.',
  aprobado_por_evaluacion: 'Aprobaste la evaluación de este tema: no se puede desmarcar.',
};

/** Why something could not be marked, or unmarked, as learned. */
export function mensajeErrorMarca(error: unknown): string {
  if (isApiError(error)) {
    const texto = TEXTOS[error.code ?? ''];
    if (texto) return texto;
    if (error.status === 404) return 'Esto ya no está disponible.';
  }
  return 'No se pudo guardar. Inténtalo de nuevo.';
}
