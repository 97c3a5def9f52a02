import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { slate } from '@/shared/ui/theme/tokens';

/** The `screenOptions` that the tab bars of all areas share, in the colour of one. */
export function useTabBar(color: string) {
  const { bottom } = useSafeAreaInsets();
  return {
    tabBarActiveTintColor: color,
    tabBarInactiveTintColor: slate[400],
    tabBarStyle: { height: 58 + bottom, paddingBottom: bottom || 10 },
    // The bar has one height; an iPhone shows the name of a held tab in the reader's own size.
    tabBarAllowFontScaling: false,
    tabBarIconStyle: { height: 24 },
    tabBarLabelStyle: { fontSize: 11, lineHeight: 14 },
    headerTintColor: color,
    headerTitleStyle: { fontWeight: '700' },
    headerShadowVisible: false,
  } as const;
}
