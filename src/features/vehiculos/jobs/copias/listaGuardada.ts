/*
 * Keeps the last fetched vehicle list on the phone, marked with the account and identity it was
 * fetched for. `fetchYGuardarLista` writes it and `listaGuardada` hands it out only while that
 * same pair is logged in; `olvidarLista` erases it.
 */
import * as v from 'valibot';
import { create } from 'zustand';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

import { vehiculoSchema } from '../../services/registros';
import { fetchMisVehiculos } from '../../services/vehiculos';

const listaSchema = v.object({
  userId: v.unknown(),
  identidadId: v.unknown(),
  vehiculos: v.array(vehiculoSchema),
});

/** The last list of vehicles: without it, the papers on the phone could not be reached after a start without coverage. */
const useListaStore = create<{ lista: v.InferOutput<typeof listaSchema> | null }>(() => ({ lista: null }));

const guardada = persisted(useListaStore, {
  name: 'profesor-mis-vehiculos',
  storage: createMmkvStorage(),
  fields: { lista: v.nullable(listaSchema) },
});

function titular() {
  const { user, identidadActiva } = useAuthStore.getState();
  return { userId: user?.id, identidadId: identidadActiva?.id };
}

function esDelTitular({ userId, identidadId }: { userId: unknown; identidadId: unknown }) {
  const ahora = titular();
  // Without this first test, a list without ids would match the state after a logout, where both
  // are undefined too.
  return identidadId !== undefined && userId === ahora.userId && identidadId === ahora.identidadId;
}

/** What was last fetched for this very account and identity. */
export function listaGuardada() {
  const { lista } = useListaStore.getState();
  // `undefined` and not null, since a query would take null as initial data.
  return lista && esDelTitular(lista) ? { vehiculos: lista.vehiculos } : undefined;
}

export async function fetchYGuardarLista() {
  // Noted before the request: if the account changes on the way, the answer still goes to the
  // caller but is not stored.
  const quien = titular();
  const respuesta = await fetchMisVehiculos();
  if (esDelTitular(quien)) useListaStore.setState({ lista: { ...quien, ...respuesta } });
  return respuesta;
}

export const olvidarLista = () => guardada.clear();
