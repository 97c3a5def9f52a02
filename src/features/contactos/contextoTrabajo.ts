import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

interface ContextoTrabajoState {
  /** The centre that each identity has narrowed its work to; null, or no entry, for all centres. */
  porIdentidad: Record<string, number | null>;
  elegir: (identidadId: number, centroId: number | null) => void;
}

/** A preference of the device: it outlives a logout. */
export const useContextoTrabajoStore = create<ContextoTrabajoState>()((set) => ({
  porIdentidad: {},
  elegir: (identidadId, centroId) =>
    set(({ porIdentidad }) => ({ porIdentidad: { ...porIdentidad, [identidadId]: centroId } })),
}));

persisted(useContextoTrabajoStore, {
  name: 'contexto-trabajo',
  storage: createMmkvStorage(),
  fields: { porIdentidad: v.record(v.string(), v.nullable(v.number())) },
});
