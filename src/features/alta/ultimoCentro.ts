/*
 * Remembers on the device, per user, the centre last used, so that accounts sharing a phone keep
 * separate values.
 */
import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

interface UltimoCentroState {
  /** The centre that each user last registered a student in. */
  porUsuario: Record<string, number>;
  recordar: (userId: number, centroId: number) => void;
}

export const useUltimoCentroStore = create<UltimoCentroState>()((set) => ({
  porUsuario: {},
  // Copies the record, so the other users' entries survive; user 7 is kept under the key '7'.
  recordar: (userId, centroId) =>
    set(({ porUsuario }) => ({ porUsuario: { ...porUsuario, [userId]: centroId } })),
}));

persisted(useUltimoCentroStore, {
  name: 'alumno-ultimo-centro',
  storage: createMmkvStorage(),
  fields: { porUsuario: v.record(v.string(), v.number()) },
});
