import * as v from 'valibot';
import { create } from 'zustand';

import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { interrumpido } from './rules/estadoGuardado';
import { PASOS_CAPTURA } from './rules/pasos';
import { borrarPaginas } from './services/paginas';
import type { BorradorTramite } from './types';

interface TramiteCapturaState {
  borradores: Record<string, BorradorTramite>;
  isSyncing: boolean;

  getBorrador(clave: string): BorradorTramite | undefined;
  setBorrador(borrador: BorradorTramite): void;
  /** One level deep, and only into a draft that exists. */
  patchBorrador(clave: string, cambios: Partial<BorradorTramite>): void;
  /** Not while it is being saved: the save would go on in the next draft of that key. */
  eliminarBorrador(clave: string): void;
}

/** It looks empty until `borradoresGuardados.restored()`. Drafts never expire, and outlive a logout. */
export const useTramiteCapturaStore = create<TramiteCapturaState>()((set, get) => ({
  borradores: {},
  isSyncing: false,

  getBorrador: (clave) => get().borradores[clave],
  setBorrador: (borrador) =>
    set({
      borradores: { ...get().borradores, [borrador.clave]: { ...borrador, actualizadoEn: Date.now() } },
    }),
  patchBorrador(clave, cambios) {
    const borrador = get().borradores[clave];
    if (borrador) get().setBorrador({ ...borrador, ...cambios });
  },
  eliminarBorrador(clave) {
    const { [clave]: borrador, ...borradores } = get().borradores;
    if (borrador && borrador.guardado.estado !== 'guardando') set({ borradores });
  },
}));

/** What a capture cannot be drawn or saved without. */
const Forma = v.object({
  clave: v.string(),
  orden: v.array(v.picklist(PASOS_CAPTURA)),
  pasoActual: v.number(),
  estados: v.object({}),
  comprador: v.object({}),
  vendedor: v.object({}),
  documentos: v.array(v.object({ paginas: v.array(v.object({ uri: v.string() })) })),
  firmaRoles: v.array(v.string()),
  guardado: v.object({ estado: v.string(), intentos: v.number() }),
});

const Guardado = v.pipe(
  v.custom<BorradorTramite>((valor) => v.is(Forma, valor)),
  v.transform((borrador) =>
    borrador.guardado.estado === 'guardando'
      ? { ...borrador, guardado: interrumpido(borrador.guardado) }
      : borrador,
  ),
);

export const borradoresGuardados = persisted(useTramiteCapturaStore, {
  name: 'tramite-captura-store',
  storage: secureQueue,
  fields: { borradores: v.record(v.string(), Guardado) },
});

const paginasDe = ({ borradores }: TramiteCapturaState) =>
  Object.values(borradores).flatMap(({ documentos }) => documentos.flatMap(({ paginas }) => paginas));

// The copies of pages go with their document or draft, once the device no longer names them.
useTramiteCapturaStore.subscribe((ahora, antes) => {
  const quedan = new Set(paginasDe(ahora).map(({ uri }) => uri));
  const sobran = paginasDe(antes).filter(({ uri }) => !quedan.has(uri));
  if (sobran.length > 0)
    borradoresGuardados.saved().then(
      () => borrarPaginas(sobran),
      () => {},
    );
});

/** Applies a rule to the draft as it is now; nothing happens without one. */
export function cambiarBorrador(
  clave: string,
  regla: (borrador: BorradorTramite) => Partial<BorradorTramite>,
) {
  const { getBorrador, patchBorrador } = useTramiteCapturaStore.getState();
  const borrador = getBorrador(clave);
  if (borrador) patchBorrador(clave, regla(borrador));
}

export const cambiarGuardado = (clave: string, cambios: Partial<BorradorTramite['guardado']>) =>
  cambiarBorrador(clave, ({ guardado }) => ({ guardado: { ...guardado, ...cambios } }));
