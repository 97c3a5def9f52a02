/*
 * Joins two sources into one list: the contacts waiting in the phone's queue and the recent ones
 * from the query. Both are mapped to the same row shape, so ListaContactos need not tell them
 * apart.
 */
import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { Vacio } from '@/shared/ui/states/Vacio';

import { useContactosPendientes } from '../../jobs/cola';
import { useContactosRecientes } from '../../queries';
import { filaDeContacto, filaDePendiente } from '../../rules/filas';
import { ListaContactos, type Seleccion } from './ListaContactos';

/** The latest contacts, below those of this account that are still on the phone. */
export function Recientes(seleccion: Seleccion) {
  const consulta = useContactosRecientes();
  // These do not depend on the query, so they are listed even while it loads or after it fails.
  const pendientes = useContactosPendientes();
  return (
    <ListaContactos
      {...seleccion}
      titulo="Recientes"
      consulta={consulta}
      filas={[
        ...pendientes.filter(ownerIsSignedIn).map(filaDePendiente),
        ...(consulta.data?.contacts ?? []).map(filaDeContacto),
      ]}
      vacio={<Vacio icon="users" title="Sin contactos recientes" text="Pulsa + para crear el primero" />}
    />
  );
}
