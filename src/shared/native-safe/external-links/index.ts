import { Linking } from 'react-native';

import { expected, type ExternalLinks } from './types';

export const externalLinks: ExternalLinks = {
  canOpen: async (url) => Linking.canOpenURL(expected(url)),
  open: async (url) => void (await Linking.openURL(expected(url))),
  openAppSettings: () => Linking.openSettings(),
};
