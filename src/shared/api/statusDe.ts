import { isApiError } from './ApiError';

/** The status of the answer behind a failure; null when none came, or when the failure is not a request's. */
export const statusDe = (error: unknown) => (isApiError(error) ? error.status : null);
