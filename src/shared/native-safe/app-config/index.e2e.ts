import Constants from 'expo-constants';

import type { AppConfig } from './types';

// One web build serves the journeys of all editions: the page is told which one it is before it starts.
const told = (globalThis as { __KOVRI_CONFIG__?: Partial<AppConfig> }).__KOVRI_CONFIG__ ?? {};
const config = Constants.expoConfig;

export const appConfig: AppConfig = {
  name: told.name ?? config?.name,
  version: told.version ?? config?.version,
  runtimeVersion: told.runtimeVersion,
  extra: { ...config?.extra, ...told.extra },
};
