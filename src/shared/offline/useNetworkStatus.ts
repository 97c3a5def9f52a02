import { useEffect, useState } from 'react';

import { network, type NetworkState } from '@/shared/native-safe/network';
import { isConnected } from '@/shared/native-safe/network/isConnected';

import { useSyncStore } from './useSyncStore';

/** Watches the network for as long as the caller is drawn, and keeps the app's online flag. */
export function useNetworkStatus() {
  const isOnline = useSyncStore((state) => state.isOnline);
  const [networkState, setNetworkState] = useState<NetworkState | null>(null);

  useEffect(() => {
    let told = false;
    function take(state: NetworkState) {
      told = true;
      setNetworkState(state);
      // A reachability that the phone has not found out yet counts as none.
      useSyncStore.getState().setOnline(state.connected && state.reachable === true);
    }
    const stop = network.watch(take);
    network.current().then(
      (state) => told || take(state),
      () => {},
    );
    return () => {
      told = true;
      stop();
    };
  }, []);

  const connectionType = networkState?.type;
  return {
    isOnline,
    isConnected: isConnected(networkState),
    networkState,
    connectionType,
    isWifi: connectionType === 'wifi',
    isCellular: connectionType === 'cellular',
  };
}
