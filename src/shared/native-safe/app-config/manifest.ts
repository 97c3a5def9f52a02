/*
 * Takes name, version and extras from the Expo config once, at import. A runtime version given as
 * a policy object instead of text becomes undefined.
 */
import Constants from 'expo-constants';

import type { AppConfig } from './types';

const config = Constants.expoConfig;

/** Phone and browser read it alike. */
export const appConfig: AppConfig = {
  name: config?.name,
  version: config?.version,
  runtimeVersion: typeof config?.runtimeVersion === 'string' ? config.runtimeVersion : undefined,
  extra: config?.extra ?? {},
};
