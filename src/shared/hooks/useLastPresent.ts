import { useState } from 'react';

/**
 * The value, or the last one there was while there is none: a sheet that is open while it is given something still
 * has to draw it on its way out. The value must keep its identity between renders, as state and query data do.
 */
export function useLastPresent<Value>(value: Value | null | undefined): Value | null {
  const [last, setLast] = useState(value ?? null);
  if (value !== null && value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
