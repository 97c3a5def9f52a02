import { useKeepAwake as useExpoKeepAwake } from 'expo-keep-awake';

import type { UseKeepAwake } from './types';

// Android rejects the release once the activity has gone, and the lock with it.
export const useKeepAwake: UseKeepAwake = () =>
  useExpoKeepAwake(undefined, { suppressDeactivateWarnings: true });
