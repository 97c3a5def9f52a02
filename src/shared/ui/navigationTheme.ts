import { DefaultTheme } from 'expo-router';
import { Platform } from 'react-native';

const inTextFont = (fontWeight: '400' | '500' | '600' | '700') => ({ fontFamily: 'System', fontWeight });

/** The default light theme. In a browser, headers take the typeface of the text below them. */
export const navigationTheme =
  Platform.OS === 'web'
    ? {
        ...DefaultTheme,
        fonts: {
          regular: inTextFont('400'),
          medium: inTextFont('500'),
          bold: inTextFont('600'),
          heavy: inTextFont('700'),
        },
      }
    : DefaultTheme;
