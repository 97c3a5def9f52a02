import { isApiError } from '@/shared/api/ApiError';

/** These say something about the moment, not about what was sent. */
const PASAJEROS = [401, 408, 425, 429];

/** True when the platform refused for good, so that sending the same again cannot help. */
export function rechazada(error: unknown) {
  if (!isApiError(error) || error.sessionFailed) return false;
  const status = error.status ?? 0;
  return status >= 400 && status < 500 && !PASAJEROS.includes(status);
}
