import type { UseMutationResult } from '@tanstack/react-query';
import { useState } from 'react';

import { enDuda } from '../rules/enDuda';

/** What a write may have stored by now: the one under way, else the last of which no verdict came back. */
export function useQuizaGuardado<Datos>({
  isPending,
  variables,
  error,
}: Pick<UseMutationResult<unknown, Error, Datos>, 'isPending' | 'variables' | 'error'>): Datos | null {
  const [dudoso, setDudoso] = useState<Datos | null>(null);
  if (error && variables !== undefined && variables !== dudoso && enDuda(error)) setDudoso(() => variables);
  return (isPending && variables) || dudoso;
}
