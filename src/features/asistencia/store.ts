import * as v from 'valibot';
import { create } from 'zustand';

import * as read from '@/shared/api/read';
import { preguntarSinGuardar } from '@/shared/hooks/sinGuardar';
import type { Queued } from '@/shared/offline/queueConfig';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { ANOTADO } from './services/listas';
import type { Marca, Marcas } from './types';

const SESION = { cursoId: read.id, sesionId: read.id };

const Registro = v.object({
  id_inscripcion: read.id,
  estado: v.string(),
  ...ANOTADO,
  lat: read.numberOrNull,
  lng: read.numberOrNull,
});

const Accion = v.variant('type', [
  v.object({
    localId: v.string(),
    type: v.literal('REGISTER_ASISTENCIA'),
    payload: v.object({ ...SESION, registros: v.array(Registro) }),
    timestamp: v.number(),
  }),
  // No screen adds these, but a stored queue may hold them.
  v.object({
    localId: v.string(),
    type: v.literal('UPLOAD_EVIDENCIA'),
    payload: v.object({
      photoUri: v.string(),
      ...SESION,
      inscripcionId: read.id,
      verificacion_pct: read.number,
    }),
    timestamp: v.number(),
  }),
]);
export type AccionAsistencia = v.InferOutput<typeof Accion> & Queued;
export type ListaEnCola = Extract<AccionAsistencia, { type: 'REGISTER_ASISTENCIA' }>;

interface AsistenciaState {
  /** Oldest first. */
  pendingActions: AccionAsistencia[];
  isSyncing: boolean;
  /** The platform's mark of the last exchange that it answered, kept as it came. */
  lastSyncTimestamp: unknown;
  /** Marks that are neither saved nor queued, by roll: each account's session is a roll of its own. */
  sinGuardar: Record<string, Marcas>;
}

export const useAsistenciaStore = create<AsistenciaState>(() => ({
  pendingActions: [],
  isSyncing: false,
  lastSyncTimestamp: null,
  sinGuardar: {},
}));

export const asistenciaGuardada = persisted(useAsistenciaStore, {
  name: 'asistencia-store',
  storage: secureQueue,
  fields: { pendingActions: v.array(Accion), lastSyncTimestamp: v.unknown() },
});

preguntarSinGuardar(() =>
  Object.values(useAsistenciaStore.getState().sinGuardar).some((marcas) => Object.keys(marcas).length > 0),
);

function cambiarMarcas(lista: string, cambio: (marcas: Marcas) => Marcas) {
  useAsistenciaStore.setState(({ sinGuardar }) => ({
    sinGuardar: { ...sinGuardar, [lista]: cambio(sinGuardar[lista] ?? {}) },
  }));
}

export const marcar = (lista: string, inscripcionId: number, marca: Partial<Marca>) =>
  cambiarMarcas(lista, (marcas) => ({ ...marcas, [inscripcionId]: { ...marcas[inscripcionId], ...marca } }));

/** Forgets the marks that a save took along. One that was made or changed meanwhile stays unsaved. */
export const clearDirty = (lista: string, guardadas: Marcas) =>
  cambiarMarcas(lista, (marcas) =>
    Object.fromEntries(Object.entries(marcas).filter(([id, marca]) => marca !== guardadas[Number(id)])),
  );
