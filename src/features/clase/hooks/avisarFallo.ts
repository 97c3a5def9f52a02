import { errorField, isApiError } from '@/shared/api/ApiError';
import { showToast } from '@/shared/ui/feedback/showToast';

/** Tells why a change of a class failed: by its status, else in the platform's words, else as `porDefecto`. */
export const avisarFallo =
  (porDefecto: string, porStatus: Record<number, string> = {}) =>
  (error: unknown) => {
    const conocido = isApiError(error) ? porStatus[error.status ?? 0] : undefined;
    showToast(conocido ?? errorField(error, 'error') ?? porDefecto, 'error', 'Error');
    return false;
  };
