import { createContext, use } from 'react';
import { useColorScheme } from 'react-native';

import theme, { type ThemeColor } from './KovriColors';

interface SchemeColors {
  light?: string;
  dark?: string;
}

/** The caller's colour for the device's scheme, else the theme's colour of that name. */
export function useThemeColor(own: SchemeColors, name: ThemeColor): string {
  const scheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  return own[scheme] ?? theme[scheme][name];
}

/** True below a `View` that follows the device's scheme: text there has to follow it too. */
export const ThemedSurface = createContext(false);

export const useIsThemedSurface = () => use(ThemedSurface);
