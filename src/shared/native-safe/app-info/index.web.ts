/*
 * Answers null for the version, since a page is not an installed package.
 */
import type { AppInfo } from './types';

export const appInfo: AppInfo = { version: null };
