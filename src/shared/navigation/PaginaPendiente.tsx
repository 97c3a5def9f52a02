import { Stack } from 'expo-router';

import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Mensaje } from '@/shared/ui/states/Mensaje';

import { paginasPendientes } from './paginasPendientes';

/** Stands where a screen is still to come. */
export function PaginaPendiente({ page }: { page: keyof typeof paginasPendientes }) {
  const title = paginasPendientes[page];
  return (
    <Pantalla>
      <Stack.Screen options={{ title }} />
      <Mensaje icon="clock" title={title} text="Esta pantalla llegará pronto." />
    </Pantalla>
  );
}
