import { notifyManager, onlineManager, QueryClient } from '@tanstack/react-query';

import { isApiError } from '@/shared/api/ApiError';

import { readOnAnotherDay } from './readOnAnotherDay';
import { retries } from './retries';

const MINUTE = 60_000;

// A write is known to run before the next touch is handled: with the default, a later task, the second tap of two finds
// its button still on and sends it again.
notifyManager.setScheduler(queueMicrotask);

/**
 * The one query cache. Requests are sent whatever the phone believes about its network, so that a lack of coverage is
 * a failure that screens can show and not a wait without an end.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 5 * MINUTE,
      gcTime: 60 * MINUTE,
      retry: retries(2),
      refetchOnWindowFocus: readOnAnotherDay,
      refetchOnReconnect: true,
      networkMode: 'always',
    },
    mutations: { networkMode: 'always' },
  },
});

// `refetchOnReconnect` only joins a request that is under way, which may be the last try that left without coverage.
onlineManager.subscribe((online) => {
  if (!online) return;
  for (const query of queryClient.getQueryCache().findAll({ fetchStatus: 'fetching' }))
    query.promise?.catch((error: unknown) => {
      if (isApiError(error) && !error.status) query.onOnline();
    });
});
