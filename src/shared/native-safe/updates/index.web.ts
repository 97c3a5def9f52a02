import type { RunningBundle } from './types';

export const runningBundle: RunningBundle = { runtimeVersion: null, updateId: null };
