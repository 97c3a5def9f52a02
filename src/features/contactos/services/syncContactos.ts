/*
 * Sends a batch of contacts in one request and reads back what became of them, matched by the
 * `localId` that each one carries.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';
import { tiempoDe } from '@/shared/api/tiempoDe';

import type { ContactoNuevo } from './contactos';

/** All that the platform takes of a contact that was made without coverage. */
export type ContactoSync = { localId: string; created_at: string } & Pick<
  ContactoNuevo,
  'nombre_completo' | 'dni_nie' | 'tipo_documento' | 'telefono' | 'vertical' | 'franquicia_id' | 'notas'
>;

/**
 * Duplicates come in a list of their own, apart from `results`, so a caller has to look in both.
 * `id_contacto` can be null.
 */
const ResultadoSyncContactos = v.object({
  results: read.rowsOrNone(
    v.object({
      localId: read.text,
      status: read.textOrNull,
      id_contacto: read.idOrNull,
      message: read.textOrNull,
    }),
  ),
  duplicates: read.rowsOrNone(v.object({ localId: read.text, message: read.textOrNull })),
});

/**
 * The time limit is worked out from the batch itself, not fixed.
 */
export const syncContactos = (contacts: ContactoSync[]) =>
  api.post(ResultadoSyncContactos, '/mobile/contactos/sync', { contacts }, { timeout: tiempoDe(contacts) });
