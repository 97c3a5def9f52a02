import type { ContactoBusqueda } from '../services/busqueda';
import type { ContactoPendiente, SyncStatus } from './pendiente';

/** A row of the list of contacts: one of the platform's, or one that is still in the queue. */
export interface FilaContacto extends Pick<
  ContactoBusqueda,
  'id_contacto' | 'nombre_completo' | 'dni_nie' | 'telefono' | 'vertical'
> {
  syncStatus: SyncStatus;
  /** Empty for a row of the platform. */
  localId: string;
  errorMessage?: string;
}

export const filaDeContacto = (contacto: ContactoBusqueda): FilaContacto => ({
  ...contacto,
  syncStatus: 'synced',
  localId: '',
});

export const filaDePendiente = ({
  payload,
  syncStatus,
  localId,
  errorMessage,
}: ContactoPendiente): FilaContacto => ({
  id_contacto: -1,
  nombre_completo: payload.nombre_completo.toUpperCase(),
  dni_nie: payload.dni_nie || null,
  telefono: payload.telefono || null,
  vertical: payload.vertical || null,
  syncStatus,
  localId,
  errorMessage,
});
