import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { QueryClientProvider } from '@tanstack/react-query';
import { useFonts } from 'expo-font';
import { SplashScreen, Stack, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { headerLeft } from '@/shared/navigation/headerLeft';
import { SegundoToqueAlNavegar } from '@/shared/navigation/SegundoToqueAlNavegar';
import { useAvisoIdentidadRechazada } from '@/shared/navigation/useAvisoIdentidadRechazada';
import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';
import { OtaPildoraUpdate } from '@/shared/ota/OtaPildoraUpdate';
import { OtaSplashGate } from '@/shared/ota/OtaSplashGate';
import { queryClient } from '@/shared/query/queryClient';
import { useAppFocus } from '@/shared/query/useAppFocus';
import { HojaOpcionesHost } from '@/shared/ui/feedback/HojaOpcionesHost';
import { navigationTheme } from '@/shared/ui/theme/navigationTheme';
import spaceMono from '@assets/fonts/SpaceMono-Regular.ttf';

export { ErrorBoundary } from 'expo-router';

export const unstable_settings = { initialRouteName: '(app)' };

void SplashScreen.preventAutoHideAsync();

export default function RootLayout() {
  const [loaded, error] = useFonts({ SpaceMono: spaceMono, ...FontAwesome.font, ...Feather.font });
  useNetworkStatus();
  useAppFocus();
  useEffect(() => {
    if (loaded || error) SplashScreen.hide();
  }, [loaded, error]);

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

function RootLayoutNav() {
  useAvisoIdentidadRechazada();
  return (
    <ThemeProvider value={navigationTheme}>
      {/* Screens are white in the dark scheme too, and Android draws white signs unless told otherwise. */}
      <StatusBar style="dark" />
      <Stack screenOptions={{ headerShown: false }}>
        <Stack.Screen name="(auth)" />
        <Stack.Screen name="(app)" />
        <Stack.Screen name="(kiosko)" />
        <Stack.Screen
          name="firma/[token]"
          options={{ headerShown: true, title: 'Firmar Recibo', presentation: 'modal' }}
        />
        <Stack.Screen
          name="id/[token]"
          options={{
            headerShown: true,
            title: 'Tus datos',
            headerBackTitle: 'Volver',
            // Whoever opened a link to hand in their data has no place in this app to go back to.
            headerLeft: (props) => (props.canGoBack ? headerLeft(props) : null),
          }}
        />
      </Stack>
      <SegundoToqueAlNavegar />
      <OtaSplashGate />
      <OtaPildoraUpdate />
      <HojaOpcionesHost />
    </ThemeProvider>
  );
}
