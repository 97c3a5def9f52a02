/*
 * Passes reads and removals straight on to AsyncStorage, and offers no way to write.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import type { LegacyStorage } from './types';

export const legacyStorage: LegacyStorage = {
  read: (key) => AsyncStorage.getItem(key),
  remove: (key) => AsyncStorage.removeItem(key),
};
