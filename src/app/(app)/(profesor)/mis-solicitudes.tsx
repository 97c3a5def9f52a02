/*
 * Gives the header its title and back label, then renders MisSolicitudesScreen, which takes
 * nothing from the link.
 */
import { Stack } from 'expo-router';

import { MisSolicitudesScreen } from '@/features/agenda/screens/MisSolicitudesScreen';

export default function MisSolicitudesPage() {
  return (
    <>
      <Stack.Screen options={{ title: 'Mis solicitudes', headerBackTitle: 'Atrás' }} />
      <MisSolicitudesScreen />
    </>
  );
}
