import type { RunningBundle, Updates } from './types';

export const runningBundle: RunningBundle = {
  runtimeVersion: null,
  isEmbeddedLaunch: true,
  updateId: null,
  createdAt: null,
  channel: null,
};

const nothing = async () => {};

/** A page is as new as its last loading. */
export const updates: Updates = {
  enabled: false,
  check: async () => false,
  download: nothing,
  reload: nothing,
  usePending: () => null,
};
