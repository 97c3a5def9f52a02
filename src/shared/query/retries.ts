import { isApiError } from '@/shared/api/ApiError';

/** Up to so many retries, but none once the platform has refused: asking again only keeps the user waiting. */
export const retries = (times: number) => (failures: number, error: Error) => {
  const status = isApiError(error) ? (error.status ?? 0) : 0;
  const refused = status >= 400 && status < 500 && ![408, 425, 429].includes(status);
  return !refused && failures < times;
};
