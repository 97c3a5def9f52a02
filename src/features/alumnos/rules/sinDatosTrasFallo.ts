import type { UseQueryResult } from '@tanstack/react-query';

/** A query for a `Carga` that shows its error view after a failed refresh too, in place of what was loaded. */
export const sinDatosTrasFallo = <Datos>({ data, isError, isFetching, refetch }: UseQueryResult<Datos>) => ({
  data: isError ? undefined : data,
  isError,
  isFetching,
  refetch,
});
