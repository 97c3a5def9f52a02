import { create } from 'zustand';

import type { NombreIcono } from '../basics/Icono';

export interface OpcionHoja {
  key: string;
  label: string;
  sub?: string;
  icon: NombreIcono;
  /** "peligro" draws the option in red. */
  tono?: string;
}

interface Peticion {
  id: number;
  tipo: 'opciones' | 'aviso';
  titulo: string;
  texto?: string;
  opciones: OpcionHoja[];
  boton: string;
  icon?: NombreIcono;
  resolver: (valor: string | null) => void;
}

interface HojaState {
  peticion: Peticion | null;
  /** The first answer, while the sheet slides out. */
  respuesta: { valor: string | null } | null;
  abrir: (peticion: Omit<Peticion, 'id'>) => number;
  elegir: (valor: string | null) => void;
  finalizar: () => void;
}

let lastId = 0;

/** The one question or notice that is open. Whoever asked always gets an answer, also when a newer one comes. */
export const useHojaStore = create<HojaState>((set, get) => ({
  peticion: null,
  respuesta: null,

  abrir(peticion) {
    get().finalizar();
    const id = ++lastId;
    set({ peticion: { ...peticion, id }, respuesta: null });
    return id;
  },

  elegir(valor) {
    const { peticion, respuesta } = get();
    if (peticion && !respuesta) set({ respuesta: { valor } });
  },

  finalizar() {
    const { peticion, respuesta } = get();
    if (!peticion) return;
    set({ peticion: null, respuesta: null });
    peticion.resolver(respuesta?.valor ?? null);
  },
}));
