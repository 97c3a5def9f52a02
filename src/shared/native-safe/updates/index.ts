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
  async check() {
    // The order to go back to the package's own bundle is fetched like an update, and nobody but the app looks for it.
    const { isAvailable, isRollBackToEmbedded } = await checkForUpdateAsync();
    return isAvailable || isRollBackToEmbedded;
  },
  download: async () => void (await fetchUpdateAsync()),
  reload: () => reloadAsync(),
  usePending() {
    const { isUpdatePending, downloadedUpdate } = useUpdates();
    return (isUpdatePending && downloadedUpdate?.updateId) || null;
  },
};
