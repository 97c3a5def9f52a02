import { useEffect, useState } from 'react';

import { standIn } from '../standIn.e2e';
import type { RunningBundle, Updates } from './types';

const device = standIn('updates', {
  enabled: false,
  available: false,
  checkMs: 0,
  downloadMs: 0,
  pending: null as string | null,
});

const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const listeners = new Set<() => void>();

export const runningBundle: RunningBundle = {
  runtimeVersion: null,
  isEmbeddedLaunch: true,
  updateId: null,
  createdAt: null,
  channel: null,
};

export const updates: Updates = {
  enabled: device.state.enabled,
  async check() {
    await after(device.state.checkMs);
    return device.state.available;
  },
  async download() {
    await after(device.state.downloadMs);
    device.state.pending = 'update-1';
    listeners.forEach((listener) => listener());
  },
  reload: async () => window.location.reload(),
  usePending() {
    const [pending, setPending] = useState(device.state.pending);
    useEffect(() => {
      const listener = () => setPending(device.state.pending);
      listeners.add(listener);
      return () => void listeners.delete(listener);
    }, []);
    return pending;
  },
};
