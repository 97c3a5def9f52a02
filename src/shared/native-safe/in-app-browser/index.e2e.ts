import type { InAppBrowser } from './types';

/** The addresses that were opened, for a journey to read. */
const opened: string[] = [];
Object.assign(window, { __KOVRI_OPENED__: opened });

/** Answers at once, as Android does. */
export const inAppBrowser: InAppBrowser = {
  async open(url) {
    opened.push(url);
    return { status: 'done' };
  },
};
