import { errorField, isRefusal } from '@/shared/api/ApiError';

/** Why the platform refuses a document, in its own words. Null when it has not judged it, or says it only in a code. */
export function motivoRechazo(fallo: unknown): string | null {
  const motivo = isRefusal(fallo) ? errorField(fallo, 'mensaje', 'message', 'error') : null;
  return motivo?.includes(' ') ? motivo : null;
}
