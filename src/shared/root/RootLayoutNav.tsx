import { Stack, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';

import { headerLeft } from '@/shared/navigation/headerLeft';
import { SegundoToqueAlNavegar } from '@/shared/navigation/SegundoToqueAlNavegar';
import { useAvisoIdentidadRechazada } from '@/shared/navigation/useAvisoIdentidadRechazada';
import { OtaPildoraUpdate } from '@/shared/ota/OtaPildoraUpdate';
import { OtaSplashGate } from '@/shared/ota/OtaSplashGate';
import { HojaOpcionesHost } from '@/shared/ui/feedback/HojaOpcionesHost';
import { navigationTheme } from '@/shared/ui/theme/navigationTheme';

/** The one stack in which every screen is drawn, and what lies over it. */
export function RootLayoutNav() {
  useAvisoIdentidadRechazada();
  return (
    <ThemeProvider value={navigationTheme}>
      {/* Screens are white in the dark scheme too, and Android draws white signs unless told otherwise. */}
      <StatusBar style="dark" />
      <Stack screenOptions={{ headerShown: false }}>
        <Stack.Screen name="(auth)" />
        <Stack.Screen name="(app)" />
        {/* On an iPad, any swipe to the right would lead a student out of the kiosk. */}
        <Stack.Screen name="(kiosko)" options={{ gestureEnabled: false }} />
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
