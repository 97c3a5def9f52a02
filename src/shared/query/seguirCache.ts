import { notifyManager } from '@tanstack/react-query';

import { queryClient } from './queryClient';

const cache = queryClient.getQueryCache();

/** For `useSyncExternalStore`, where a screen looks through the answers of others. */
export const seguirCache = (cambio: () => void) => cache.subscribe(notifyManager.batchCalls(cambio));
