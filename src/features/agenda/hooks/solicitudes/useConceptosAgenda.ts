import { useQuery } from '@tanstack/react-query';
import { create } from 'zustand';

import { retries } from '@/shared/query/retries';
import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

import { elegirConceptos } from '../../rules/conceptos';
import { type Concepto, Conceptos, getConceptos } from '../../services/conceptos';

interface ConceptosState {
  conceptos: Concepto[];
  guardar: (conceptos: Concepto[]) => void;
}

/** The last catalogue that arrived, for a start without coverage. */
const useConceptosAgendaStore = create<ConceptosState>((set) => ({
  conceptos: [],
  guardar: (conceptos) => set({ conceptos }),
}));

persisted(useConceptosAgendaStore, {
  name: 'profesor-conceptos-agenda',
  storage: createMmkvStorage(),
  fields: { conceptos: Conceptos },
});

async function leerYGuardar() {
  const conceptos = await getConceptos();
  if (conceptos.length > 0) useConceptosAgendaStore.getState().guardar(conceptos);
  return conceptos;
}

/** The concepts to offer; never empty. */
export function useConceptosAgenda({ enabled = true } = {}): Concepto[] {
  const guardados = useConceptosAgendaStore((state) => state.conceptos);
  const { data } = useQuery({
    queryKey: ['profesor', 'conceptos'],
    queryFn: leerYGuardar,
    staleTime: 3_600_000,
    retry: retries(1),
    enabled,
  });
  return elegirConceptos(data, guardados);
}
