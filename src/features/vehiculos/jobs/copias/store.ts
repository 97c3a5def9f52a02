import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

const papelLocalSchema = v.object({
  vehiculoId: v.number(),
  tipo: v.string(),
  /** The two that tell which version of the paper was downloaded. */
  fileId: v.string(),
  actualizadoAt: v.nullable(v.string()),
  mime: v.nullable(v.string()),
  /** The file's name below the documents folder, which an update of the app moves. */
  uri: v.string(),
  descargadoAt: v.number(),
});

export type PapelLocal = v.InferOutput<typeof papelLocalSchema>;

interface PapelesState {
  /** The copies on this phone, by `clavePapelLocal`. */
  entradas: Record<string, PapelLocal>;
  guardar: (clave: string, entrada: PapelLocal) => void;
  quitar: (claves: string[]) => void;
}

export const usePapelesVehiculoStore = create<PapelesState>((set, get) => ({
  entradas: {},
  guardar: (clave, entrada) => set({ entradas: { ...get().entradas, [clave]: entrada } }),
  quitar(claves) {
    if (claves.length === 0) return;
    const quedan = Object.entries(get().entradas).filter(([clave]) => !claves.includes(clave));
    set({ entradas: Object.fromEntries(quedan) });
  },
}));

export const { clear: vaciar } = persisted(usePapelesVehiculoStore, {
  name: 'profesor-papeles-vehiculo',
  storage: createMmkvStorage(),
  fields: { entradas: v.record(v.string(), papelLocalSchema) },
});
