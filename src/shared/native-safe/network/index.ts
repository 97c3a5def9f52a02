import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import type { Network, NetworkState } from './types';

export type { NetworkState } from './types';

const told = ({ isConnected, isInternetReachable, type }: NetInfoState): NetworkState => ({
  connected: isConnected ?? false,
  reachable: isInternetReachable,
  type,
});

export const network: Network = {
  current: async () => told(await NetInfo.fetch()),
  watch: (listener) => NetInfo.addEventListener((state) => listener(told(state))),
};
