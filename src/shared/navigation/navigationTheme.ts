import { DefaultTheme, type Theme } from 'expo-router';
import { Platform } from 'react-native';

import { accent, slate, tone } from '@/shared/ui/tokens';

const system = (fontWeight: '400' | '500' | '600' | '700') => ({ fontFamily: 'System', fontWeight });

/** What headers and tab bars look like where a screen says nothing else: white, and in the letters of all the rest. */
export const navigationTheme: Theme = {
  dark: false,
  colors: {
    ...DefaultTheme.colors,
    primary: accent,
    background: tone.white,
    card: tone.white,
    text: tone.ink,
    border: slate[200],
  },
  fonts:
    Platform.OS === 'web'
      ? { regular: system('400'), medium: system('500'), bold: system('600'), heavy: system('700') }
      : DefaultTheme.fonts,
};
