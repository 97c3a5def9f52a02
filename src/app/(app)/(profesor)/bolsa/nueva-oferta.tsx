/*
 * Sets the header's title and back label from inside the route, then renders NuevaOfertaScreen
 * without props.
 */
import { Stack } from 'expo-router';

import { NuevaOfertaScreen } from '@/features/bolsa/screens/NuevaOfertaScreen';

export default function NuevaOfertaPage() {
  return (
    <>
      <Stack.Screen options={{ title: 'Nueva oferta', headerBackTitle: 'Atrás' }} />
      <NuevaOfertaScreen />
    </>
  );
}
