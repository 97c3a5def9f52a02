/*
 * Shows a web page in the phone's own in-app browser. It looks for the native module before
 * loading the library, so that a build without that module answers "unavailable" instead of
 * failing.
 */
import { requireOptionalNativeModule } from 'expo';

import { failed } from '../failed';
import type { InAppBrowser } from './types';

export const inAppBrowser: InAppBrowser = {
  async open(url, tint) {
    if (!requireOptionalNativeModule('ExpoWebBrowser')) return { status: 'unavailable' };
    try {
      const { openBrowserAsync, WebBrowserPresentationStyle } = await import('expo-web-browser');
      await openBrowserAsync(url, {
        presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
        dismissButtonStyle: 'close',
        controlsColor: tint,
      });
      return { status: 'done' };
    } catch (error) {
      return failed(error);
    }
  },
};
