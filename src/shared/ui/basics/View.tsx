import { View as PlainView, type ViewProps as PlainViewProps } from 'react-native';

import { ThemedSurface, useThemeColor } from '../theme/useThemeColor';

interface ViewProps extends PlainViewProps {
  lightColor?: string;
  darkColor?: string;
}

/**
 * A surface that is light or dark as the device is, with the `Text` on it. Most screens are always light: they
 * stand in a `Pantalla` and lay out their content with React Native's own view.
 */
export function View({ lightColor, darkColor, style, ...props }: ViewProps) {
  const backgroundColor = useThemeColor({ light: lightColor, dark: darkColor }, 'background');
  return (
    <ThemedSurface value={true}>
      <PlainView style={[{ backgroundColor }, style]} {...props} />
    </ThemedSurface>
  );
}
