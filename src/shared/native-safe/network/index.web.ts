/*
 * Derives the network state from the browser's online flag alone, so connected and reachable
 * agree. The flag says nothing of the kind of network, hence the type "unknown" while online.
 */
import type { Network, NetworkState } from './types';

export type { NetworkState } from './types';

const now = (): NetworkState => ({
  connected: navigator.onLine,
  reachable: navigator.onLine,
  type: navigator.onLine ? 'unknown' : 'none',
});

export const network: Network = {
  current: async () => now(),
  watch(listener) {
    const tell = () => listener(now());
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
