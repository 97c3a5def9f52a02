import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { appConfig } from '../app-config';
import type { Network, NetworkState } from './types';

export type { NetworkState } from './types';

// Only Android knows by itself whether the internet answers. On an iPhone the library would ask a server that some
// networks shut out, and the app would count as offline there: what it needs is the platform.
NetInfo.configure({ reachabilityUrl: String(appConfig.extra.webUrl), reachabilityTest: async () => true });

const told = ({ isConnected, isInternetReachable, type }: NetInfoState): NetworkState => ({
  connected: isConnected ?? false,
  reachable: isInternetReachable,
  type,
});

export const network: Network = {
  current: async () => told(await NetInfo.fetch()),
  watch: (listener) => NetInfo.addEventListener((state) => listener(told(state))),
};
