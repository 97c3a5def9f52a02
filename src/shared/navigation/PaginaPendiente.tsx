import { Mensaje } from '@/shared/ui/Mensaje';
import { Pantalla } from '@/shared/ui/Pantalla';

import { paginasPendientes } from './paginasPendientes';

/** Stands where a screen is still to come. */
export function PaginaPendiente({ pagina }: { pagina: keyof typeof paginasPendientes }) {
  return (
    <Pantalla>
      <Mensaje icon="clock" titulo={paginasPendientes[pagina]} texto="Esta pantalla llegará pronto." />
    </Pantalla>
  );
}
