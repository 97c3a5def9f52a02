import { Linking } from 'react-native';

import { expected, type ExternalLinks } from './types';

export const externalLinks: ExternalLinks = {
  // An iPhone rejects the question for a scheme that Info.plist does not list, such as Android's "market".
  canOpen: async (url) => Linking.canOpenURL(expected(url)).catch(() => false),
  open: async (url) => void (await Linking.openURL(expected(url))),
  openAppSettings: () => Linking.openSettings(),
};
