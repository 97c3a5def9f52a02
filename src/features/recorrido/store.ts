import * as v from 'valibot';
import { create } from 'zustand';

import { random } from '@/shared/native-safe/random';
import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { conInicioKey, empaquetar, tramoDeCierre } from './rules/tramos';
import { Grabacion, type Propietario, type Punto, Tramo } from './types';

interface RecorridoState {
  grabacion: Grabacion | null;
  /** Waiting to be sent, oldest first. */
  tramos: Tramo[];
  /** The key against duplicates of each class's start, by class. */
  inicioKeys: Record<string, string>;
  isSyncing: boolean;
  /** The positions come from the background task, so a locked screen does not pause them. */
  enSegundoPlano: boolean;

  ensureInicioKey(claseId: number): string;
  startGrabacion(claseId: number, propietario: Propietario): void;
  addPunto(punto: Punto): void;
  /** Moves the oldest points into a segment. A closing one ends the recording. */
  empaquetarBuffer(cerrar: boolean): void;
  descartarGrabacion(): void;
  addTramoCierre(claseId: number, propietario: Propietario): void;
}

/** Whoever writes here waits for `recorridoGuardado.restored()` first: until then it looks empty. */
export const useRecorridoStore = create<RecorridoState>()((set, get) => ({
  grabacion: null,
  tramos: [],
  inicioKeys: {},
  isSyncing: false,
  enSegundoPlano: false,

  ensureInicioKey(claseId) {
    const conocida = get().inicioKeys[claseId];
    if (conocida) return conocida;
    const key = random.uuid();
    set({ inicioKeys: conInicioKey(get().inicioKeys, claseId, key) });
    return key;
  },
  startGrabacion: (claseId, propietario) =>
    set({
      grabacion: { claseId, ...propietario, buffer: [], nextSeq: 0, startedAt: new Date().toISOString() },
    }),
  addPunto(punto) {
    const { grabacion } = get();
    if (grabacion) set({ grabacion: { ...grabacion, buffer: [...grabacion.buffer, punto] } });
  },
  empaquetarBuffer(cerrar) {
    const { grabacion, tramos } = get();
    const hecho = grabacion && empaquetar(grabacion, cerrar, Date.now());
    if (hecho) set({ grabacion: hecho.resto, tramos: [...tramos, hecho.tramo] });
  },
  descartarGrabacion: () => set({ grabacion: null }),
  addTramoCierre: (claseId, propietario) =>
    set({ tramos: [...get().tramos, tramoDeCierre(claseId, propietario, Date.now())] }),
}));

export const recorridoGuardado = persisted(useRecorridoStore, {
  name: 'recorrido-store',
  storage: secureQueue,
  fields: {
    grabacion: v.nullable(Grabacion),
    tramos: v.array(Tramo),
    inicioKeys: v.record(v.string(), v.string()),
  },
});
