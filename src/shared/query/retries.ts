import { isRefusal } from '@/shared/api/ApiError';

/** Up to so many retries, but none once the platform has refused: asking again only keeps the user waiting. */
export const retries = (times: number) => (failures: number, error: Error) =>
  !isRefusal(error) && failures < times;
