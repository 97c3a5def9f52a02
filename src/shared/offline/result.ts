import { isApiError } from '@/shared/api/ApiError';

/** What an attempt to send an entry has told about it. */
export type Result<Answer = unknown> =
  | { type: 'sent'; answer?: Answer }
  /** Nothing: the entry stays as it is, however often. */
  | { type: 'waiting'; error?: unknown }
  /** It failed for a reason of its own, which another attempt may mend: these are counted. */
  | { type: 'failed'; error: unknown }
  /** The platform will never take it. */
  | { type: 'refused'; error: unknown };

/** What a screen learns of its entry. "unsaved" was neither sent nor saved: only the screen still holds it. */
export type Outcome<Answer = unknown> = (Result<Answer> | { type: 'unsaved'; error?: unknown }) & {
  /** It stays in the queue, in the place of one that was waiting there. */
  replaced?: true;
};

/** What a screen says of an unsaved entry, while it keeps what was entered and its key against duplicates. */
export const NO_SE_PUDO_GUARDAR = 'No se pudo guardar en el teléfono. Inténtalo de nuevo.';

const SAY_NOTHING = [401, 408, 425, 429];

/** Reads a failure as every queue does, unless it knows better. */
export function resultOf(error: unknown): Result<never> {
  if (!isApiError(error)) return { type: 'failed', error };
  const { status } = error;
  if (error.sessionFailed || status === null || status >= 500 || SAY_NOTHING.includes(status))
    return { type: 'waiting', error };
  // The platform did take it; only its answer could not be understood.
  return status < 300 ? { type: 'sent' } : { type: 'refused', error };
}

/** Whether sending the same again can still help. */
export const mayStillPass = (error: unknown) => ['waiting', 'failed'].includes(resultOf(error).type);

/** Whatever comes next would fail in the same way: there is no coverage, no session, or too much traffic. */
export const concernsAll = (error: unknown) =>
  isApiError(error) && (error.noConnection || error.sessionFailed || SAY_NOTHING.includes(error.status ?? 0));
