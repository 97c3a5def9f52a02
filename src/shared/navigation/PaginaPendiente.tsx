import { Mensaje } from '@/shared/ui/Mensaje';
import { Pantalla } from '@/shared/ui/Pantalla';

import { paginasPendientes } from './paginasPendientes';

export function PaginaPendiente({ pagina }: { pagina: keyof typeof paginasPendientes }) {
  return (
    <Pantalla sinCabecera>
      <Mensaje icon="clock" titulo={paginasPendientes[pagina]} texto="Esta pantalla llegará pronto." />
    </Pantalla>
  );
}
