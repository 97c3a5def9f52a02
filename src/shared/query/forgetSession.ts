import { queryClient } from './queryClient';

/**
 * Forgets what was loaded for somebody who has left. A screen that needs nobody signed in stays open, and so do its
 * queries (`meta: { deNadie: true }`). What those still wait for may have gone out with the session that has ended: it
 * is asked for again, once the caller has dropped the token.
 */
export function forgetSession() {
  const queries = queryClient.getQueryCache();
  for (const query of queries.getAll()) if (!query.meta?.deNadie || !query.isActive()) queries.remove(query);
  queryClient.getMutationCache().clear();
  queueMicrotask(
    () =>
      void queryClient.resetQueries({
        predicate: ({ meta, state }) => !!meta?.deNadie && !state.dataUpdatedAt,
      }),
  );
}
