import { useAulaAcceso } from '../queries';

/**
 * The student's access as something to decide on. While it is read again, as just after a registration was sent, or
 * when that failed, what the cache holds may be out of date.
 */
export function useAccesoCierto() {
  const { data, isFetching, isError } = useAulaAcceso();
  return isFetching || isError ? undefined : data;
}
