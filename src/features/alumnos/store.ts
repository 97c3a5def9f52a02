import { create } from 'zustand';

import { preguntarSinGuardar } from '@/shared/hooks/sinGuardar';
import { onLogout } from '@/shared/session/logoutCleanups';

import type { AnclaFicha } from './services/ficha';

/** The texts of private notes, by the skill's `slug`. */
export type Notas = Record<string, string | undefined>;

const NINGUNA: Notas = {};

/** Notes that could not be saved, by card. They wait here because the failure may come after the screen was left. */
const useNotasStore = create<Record<string, Notas>>(() => ({}));

onLogout(() => useNotasStore.setState({}, true));
preguntarSinGuardar(() =>
  Object.values(useNotasStore.getState()).some((notas) => Object.values(notas).some(Boolean)),
);

const claveDe = ({ tipo, id }: AnclaFicha) => `${tipo}/${id}`;

export const useNotasSinGuardar = (ancla: AnclaFicha) =>
  useNotasStore((fichas) => fichas[claveDe(ancla)] ?? NINGUNA);

/** Without a text, the skill's note no longer waits. */
export function retenerNota(ancla: AnclaFicha, slug: string, texto?: string) {
  const clave = claveDe(ancla);
  useNotasStore.setState((fichas) => ({ [clave]: { ...fichas[clave], [slug]: texto } }));
}
