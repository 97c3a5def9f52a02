import type { NetworkState } from './types';

/**
 * Whether the phone has a connection, reachable or not. One that doesn't know yet says false with the type "unknown":
 * that counts as connected, and so does no reading at all.
 */
export const isConnected = (state: NetworkState | null) =>
  !state || state.connected || state.type === 'unknown';
