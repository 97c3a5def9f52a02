import type { InAppBrowser } from './types';

export const inAppBrowser: InAppBrowser = {
  async open(url) {
    // With "noopener" a blocked tab could not be told from an opened one.
    const tab = window.open(url, '_blank');
    if (!tab) return { status: 'unavailable' };
    tab.opener = null;
    return { status: 'done' };
  },
};
