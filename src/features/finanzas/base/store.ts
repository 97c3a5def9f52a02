import * as v from 'valibot';
import { create } from 'zustand';

import { useAuthStore } from '@/shared/session/useAuthStore';
import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

interface SociedadState {
  /** The code of the company in use, by the identity's id. */
  porIdentidad: Record<string, string>;
  elegir: (identidadId: number, codigo: string) => void;
}

/** A preference of the device: it outlives a logout. */
export const useSociedadStore = create<SociedadState>()((set) => ({
  porIdentidad: {},
  elegir: (identidadId, codigo) =>
    set(({ porIdentidad }) => ({ porIdentidad: { ...porIdentidad, [identidadId]: codigo } })),
}));

persisted(useSociedadStore, {
  name: 'finance-sociedad',
  storage: createMmkvStorage(),
  fields: { porIdentidad: v.record(v.string(), v.string()) },
});

export const sociedadRecordada = (identidadId: number | null | undefined) =>
  (identidadId && useSociedadStore.getState().porIdentidad[identidadId]) || null;

/** The company that a request made now would name. */
export const sociedadActiva = () => sociedadRecordada(useAuthStore.getState().identidadActiva?.id);

/** The same for a query's key; the query waits while it is null. */
export function useEmpresaActiva(): string | null {
  const identidadId = useAuthStore((state) => state.identidadActiva?.id ?? 0);
  return useSociedadStore((state) => state.porIdentidad[identidadId] ?? null);
}
