import * as v from 'valibot';
import { create } from 'zustand';

import { hoyMadrid } from '@/shared/format/diasContables';
import { anioEfectivo, type Periodo } from '@/shared/format/periodos';
import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

import { PERIODO_INICIO_DEFECTO, sanearPeriodo } from '../rules/sanearPeriodo';

interface PeriodoState {
  periodo: string;
  /** Null is the current year. */
  anio: number | null;
  elegir: (periodo: Periodo, anio?: number | null) => void;
}

const usePeriodoStore = create<PeriodoState>()((set) => ({
  periodo: PERIODO_INICIO_DEFECTO,
  anio: null,
  elegir: (periodo, anio = null) => set(sanearPeriodo(periodo, anio, hoyMadrid())),
}));

// The plain storage answers at once, so the panel's first request already carries what was stored.
persisted(usePeriodoStore, {
  name: 'finance-periodo-inicio',
  storage: createMmkvStorage(),
  fields: { periodo: v.string(), anio: v.nullable(v.number()) },
});

/** The period of the home panel, always with a year, and how to choose another. */
export function usePeriodoInicio(hoy: string) {
  const guardado = usePeriodoStore();
  const { periodo, anio } = sanearPeriodo(guardado.periodo, guardado.anio, hoy);
  return [{ periodo, anio: anioEfectivo(anio, hoy) }, guardado.elegir] as const;
}
