import * as v from 'valibot';
import { create } from 'zustand';

import { persisted } from '@/shared/storage/persisted';
import { secureQueue } from '@/shared/storage/secureMmkv';

import { BORRADOR_VACIO } from './rules/borrador';
import { type BorradorAlta, DatosFicha, PasoAlta, Servicio } from './types';

interface AltaBorradorState extends BorradorAlta {
  set: (cambios: Partial<BorradorAlta>) => void;
  /** Forgets the sign-up on this device. What the platform holds of it stays. */
  descartar: () => void;
}

/**
 * The one sign-up in progress. It is the device's, not an account's: whoever takes over the counter may finish it.
 * It looks empty until `borradorGuardado.restored()`.
 */
export const useAltaBorradorStore = create<AltaBorradorState>()((set) => ({
  ...BORRADOR_VACIO,
  set: (cambios) => set(cambios),
  descartar: () => set(BORRADOR_VACIO),
}));

const id = v.nullable(v.number());
const texto = v.nullable(v.string());

export const borradorGuardado = persisted(useAltaBorradorStore, {
  name: 'alta-borrador',
  storage: secureQueue,
  fields: {
    paso: PasoAlta,
    personaId: id,
    personaNombre: texto,
    documento: texto,
    datos: v.nullable(DatosFicha),
    servicio: v.nullable(Servicio),
    centroId: id,
    centroNombre: texto,
    permisoId: id,
    permisoNombre: texto,
    captadorCentroId: id,
    matriculaId: id,
    contactoId: id,
    firmasPendientes: v.boolean(),
  },
});
