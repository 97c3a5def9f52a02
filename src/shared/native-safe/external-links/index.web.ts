import { Linking } from 'react-native';

import { expected, type ExternalLinks } from './types';

/** Stores and maps are apps of a phone: a browser cannot open their links. */
const canOpen = (url: string) => /^(https?|mailto|tel):/i.test(expected(url));

export const externalLinks: ExternalLinks = {
  canOpen: async (url) => canOpen(url),
  async open(url) {
    if (!canOpen(url)) throw new Error('A browser cannot open this link');
    await Linking.openURL(url);
  },
  async openAppSettings() {
    throw new Error('A browser has no settings page for the app');
  },
};
