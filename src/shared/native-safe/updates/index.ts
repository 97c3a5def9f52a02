import { runtimeVersion, updateId } from 'expo-updates';

import type { RunningBundle } from './types';

export const runningBundle: RunningBundle = { runtimeVersion, updateId };
