/*
 * Starts the app: it holds the splash screen while the fonts load, follows network and focus, and
 * then mounts the navigation inside the safe-area and query providers.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { SplashScreen } from 'expo-router';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';
import { queryClient } from '@/shared/query/queryClient';
import { useAppFocus } from '@/shared/query/useAppFocus';
import { RootLayoutNav } from '@/shared/root/RootLayoutNav';
import { useStartFonts } from '@/shared/root/useStartFonts';

export { ErrorBoundary } from 'expo-router';

export const unstable_settings = { initialRouteName: '(app)' };

// Called as the module loads, before the first render, or the splash could hide while there is
// nothing to show.
void SplashScreen.preventAutoHideAsync();

export default function RootLayout() {
  const { loaded, error } = useStartFonts();
  useNetworkStatus();
  useAppFocus();
  useEffect(() => {
    if (loaded || error) SplashScreen.hide();
  }, [loaded, error]);

  // Thrown while rendering so that the exported ErrorBoundary can show it. The hooks stay above
  // these exits because they must run on every render.
  if (error) throw error;
  if (!loaded) return null;
  return (
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <RootLayoutNav />
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}
