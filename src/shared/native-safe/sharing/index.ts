/*
 * Opens the system's share sheet for a file or for a text with a link, and answers with a status
 * where the sheet fails.
 */
import { requireOptionalNativeModule } from 'expo';
import { Share } from 'react-native';

import { failed } from '../failed';
import type { Sharing } from './types';

export const sharing: Sharing = {
  async shareFile(uri, { mimeType, uti, title }) {
    // Asked before the import, because expo-sharing needs this native module as it loads: a build
    // without it answers "unavailable", not "failed".
    if (!requireOptionalNativeModule('ExpoSharing')) return { status: 'unavailable' };
    try {
      const { isAvailableAsync, shareAsync } = await import('expo-sharing');
      if (!(await isAvailableAsync())) return { status: 'unavailable' };
      await shareAsync(uri, { mimeType, UTI: uti, dialogTitle: title });
      return { status: 'done' };
    } catch (error) {
      return failed(error);
    }
  },
  shareText: (message, url) => Share.share({ message, url }).then(() => ({ status: 'done' }), failed),
};
