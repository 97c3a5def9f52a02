import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

import type { AppInfo } from './types';

export const appInfo: AppInfo = { version: nativeApplicationVersion, build: nativeBuildVersion };
