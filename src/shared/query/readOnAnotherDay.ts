import type { Query } from '@tanstack/react-query';

import { isoDe } from '@/shared/format/calendario';

/**
 * Whether an answer is from another day: it may count days or say "hoy", so it is read again when the app comes back.
 * One that has its day in the key is not: its screen asks for the new day itself.
 */
export function readOnAnotherDay({ queryKey, state }: Pick<Query, 'queryKey' | 'state'>) {
  const day = isoDe(new Date(state.data === undefined ? state.errorUpdatedAt : state.dataUpdatedAt));
  return day !== isoDe(new Date()) && !queryKey.includes(day);
}
