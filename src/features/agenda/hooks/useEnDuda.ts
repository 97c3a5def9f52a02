import { type MutationKey, type MutationState, useMutationState } from '@tanstack/react-query';

import { useLastPresent } from '@/shared/hooks/useLastPresent';

import { enDuda } from '../rules/enDuda';

/**
 * The last write with this key of which no verdict came back, or not yet, also when its sheet was closed since. One that
 * a sheet has waited for stays in doubt there until the agenda shows it.
 */
export function useEnDuda<Datos>(mutationKey: MutationKey) {
  const enviadas = useMutationState({
    filters: { mutationKey },
    select: ({ state }) => state as MutationState<unknown, Error, Datos>,
  });
  const dudosa = enviadas.findLast(({ status, error }) => status === 'pending' || (error && enDuda(error)));
  const esperada = useLastPresent(dudosa?.submittedAt);
  return (
    dudosa ?? enviadas.find(({ status, submittedAt }) => status === 'success' && submittedAt === esperada)
  );
}
