/*
 * Serves network states from a simulated device that begins connected over wifi, for reads and
 * watchers alike.
 */
import { standIn } from '../standIn.e2e';
import type { Network, NetworkState } from './types';

export type { NetworkState } from './types';

const device = standIn<NetworkState>('network', { connected: true, reachable: true, type: 'wifi' });

export const network: Network = {
  current: async () => device.state,
  watch: device.listen,
};
