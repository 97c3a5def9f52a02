import { Stack } from 'expo-router';

import { Mensaje } from '@/shared/ui/Mensaje';
import { Pantalla } from '@/shared/ui/Pantalla';

import { paginasPendientes } from './paginasPendientes';

/** Stands where a screen is still to come. */
export function PaginaPendiente({ pagina }: { pagina: keyof typeof paginasPendientes }) {
  const title = paginasPendientes[pagina];
  return (
    <Pantalla>
      <Stack.Screen options={{ title }} />
      <Mensaje icon="clock" titulo={title} texto="Esta pantalla llegará pronto." />
    </Pantalla>
  );
}
