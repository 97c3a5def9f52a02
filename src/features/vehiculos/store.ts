import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

interface CierresState {
  /** The day until which each warning of the vehicles tab stays hidden on this phone. */
  cierres: Record<string, string>;
  cerrar: (clave: string, hasta: string) => void;
  /** Forgets those whose day has come. */
  limpiar: (hoy: string) => void;
}

export const useAvisosVehiculoCierresStore = create<CierresState>((set) => ({
  cierres: {},
  cerrar: (clave, hasta) => set(({ cierres }) => ({ cierres: { ...cierres, [clave]: hasta } })),
  limpiar: (hoy) =>
    set(({ cierres }) => ({
      cierres: Object.fromEntries(Object.entries(cierres).filter(([, hasta]) => hasta > hoy)),
    })),
}));

persisted(useAvisosVehiculoCierresStore, {
  name: 'profesor-avisos-vehiculo-cierres',
  storage: createMmkvStorage(),
  fields: { cierres: v.record(v.string(), v.string()) },
});
