import { DefaultTheme, type Theme } from 'expo-router';
import { Platform } from 'react-native';

import { tone } from './tokens';

const inTextFont = (fontWeight: '400' | '600' | '700') => ({ fontFamily: 'System', fontWeight });

/** The default light theme, white below the screens too. In a browser, headers take the typeface of the text. */
export const navigationTheme: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: tone.white },
  fonts:
    Platform.OS === 'web'
      ? {
          regular: inTextFont('400'),
          // Titles of headers, as bold as a phone draws them.
          medium: inTextFont('600'),
          bold: inTextFont('600'),
          heavy: inTextFont('700'),
        }
      : DefaultTheme.fonts,
};
