import { useState } from 'react';

/**
 * The value, or the last one there was while there is none: a sheet that is open while it is given something still
 * has to draw it on its way out. Hand in a property, state or query data, not an object made in the same render.
 */
export function useLastPresent<Value>(value: Value | null | undefined): Value | null {
  const [last, setLast] = useState(value ?? null);
  if (value !== null && value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
