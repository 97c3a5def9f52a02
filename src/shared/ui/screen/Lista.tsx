import { lazy, type ReactNode, Suspense } from 'react';

import { Cargando } from '../states/Cargando';
import type { ListaProps } from './ListaRapida';

// A lazy component forgets what kind of rows it was made for.
const ListaRapida = lazy(() => import('./ListaRapida')) as unknown as <Fila>(
  props: ListaProps<Fila>,
) => ReactNode;

/**
 * The list of everything that can grow past a screen: it draws only the rows in sight. Its library comes with the
 * first one.
 */
export function Lista<Fila>(props: ListaProps<Fila>) {
  return (
    <Suspense fallback={<Cargando />}>
      <ListaRapida {...props} />
    </Suspense>
  );
}
