import {
  channel,
  checkForUpdateAsync,
  createdAt,
  fetchUpdateAsync,
  isEmbeddedLaunch,
  isEnabled,
  reloadAsync,
  runtimeVersion,
  updateId,
  useUpdates,
} from 'expo-updates';

import type { RunningBundle, Updates } from './types';

export const runningBundle: RunningBundle = {
  runtimeVersion,
  isEmbeddedLaunch,
  updateId,
  createdAt,
  channel,
};

export const updates: Updates = {
  enabled: isEnabled,
  check: async () => (await checkForUpdateAsync()).isAvailable,
  download: async () => void (await fetchUpdateAsync()),
  reload: () => reloadAsync(),
  usePending() {
    const { isUpdatePending, downloadedUpdate } = useUpdates();
    return (isUpdatePending && downloadedUpdate?.updateId) || null;
  },
};
