/*
 * Lays out the navigation stack of the student area and calls the hooks that belong to the area as
 * a whole. The options on the stack are the defaults for its screens, and a screen's own entry
 * adds to them or overrides them.
 */
import { Stack } from 'expo-router';

import { headerLeft } from '@/shared/navigation/headerLeft';
import { KovriColors } from '@/shared/ui/theme/KovriColors';
import { tone } from '@/shared/ui/theme/tokens';

import { useAlumnoGuard } from '../hooks/useAlumnoGuard';
import { useEnviarPendientes } from '../jobs/pendientes';

/**
 * Spread into the two entries that also turn off the swipe back, so that gesture cannot leave the
 * waiting or onboarding screen.
 */
const SIN_CABECERA = { headerShown: false } as const;

/** The stack of the student area. A screen may put its own title in place of the one given here. */
export function AlumnoLayout() {
  // Both hooks sit in the layout rather than in a screen, so they stay mounted whichever screen of
  // the stack is on top.
  useAlumnoGuard();
  useEnviarPendientes();
  return (
    <Stack
      screenOptions={{
        headerLeft,
        headerTintColor: KovriColors.blue,
        headerTitleStyle: { fontWeight: '700', color: tone.ink },
        headerBackTitle: 'Salir',
        headerShadowVisible: false,
      }}
    >
      <Stack.Screen name="(tabs)" options={SIN_CABECERA} />
      <Stack.Screen name="cuenta-pendiente" options={{ ...SIN_CABECERA, gestureEnabled: false }} />
      <Stack.Screen name="completar-datos" options={SIN_CABECERA} />
      <Stack.Screen name="onboarding" options={{ ...SIN_CABECERA, gestureEnabled: false }} />
      <Stack.Screen name="itinerario/[id]" options={{ title: 'Curso' }} />
      <Stack.Screen name="tema/[id]" options={{ title: 'Tema' }} />
      <Stack.Screen name="teoria/[id]" options={{ title: 'Teoría' }} />
      <Stack.Screen name="articulo/[id]" options={{ title: 'Artículo' }} />
      <Stack.Screen name="preparacion" options={{ title: 'Mi preparación' }} />
      <Stack.Screen name="flashcards/index" options={{ title: 'Flashcards' }} />
      <Stack.Screen name="flashcards/[deckId]" options={{ title: 'Flashcards' }} />
      <Stack.Screen name="test/player" options={{ title: 'Test', fullScreenGestureEnabled: false }} />
      <Stack.Screen name="test/temas" options={{ title: 'Test por temas' }} />
    </Stack>
  );
}
