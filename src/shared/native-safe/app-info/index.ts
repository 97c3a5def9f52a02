/*
 * Gives the installed package's version, read once when the module loads.
 */
import { nativeApplicationVersion } from 'expo-application';

import type { AppInfo } from './types';

export const appInfo: AppInfo = { version: nativeApplicationVersion };
