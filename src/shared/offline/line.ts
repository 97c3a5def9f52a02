import { onlineManager } from '@tanstack/react-query';

import { network } from '@/shared/native-safe/network';
import { isConnected } from '@/shared/native-safe/network/isConnected';

/** Calls back on every report of a connection: when it returns, and when another network takes over. */
export const onConnection = (listener: () => void) =>
  network.watch((state) => {
    if (isConnected(state)) listener();
  });

/** The line that a queue needs. `isUp`: nothing says that it is down. */
export function lineOf(needs: 'connection' | 'internet', onUp: () => void) {
  if (needs === 'internet') {
    onlineManager.subscribe((online) => {
      if (online) onUp();
    });
    return { isUp: () => onlineManager.isOnline() };
  }
  let up = true;
  network.watch((state) => {
    up = isConnected(state);
    if (up) onUp();
  });
  return { isUp: () => up };
}
