import * as v from 'valibot';
import { create } from 'zustand';
import { shallow } from 'zustand/shallow';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

interface AlumnosVistosState {
  /** The assignments seen on this phone, by the instructor's person id: two instructors may share a phone. */
  porProfesor: Record<string, number[]>;
  marcarVistos: (profesorId: number, asignaciones: number[]) => void;
}

export const useAlumnosVistosStore = create<AlumnosVistosState>((set) => ({
  porProfesor: {},
  marcarVistos: (profesorId, asignaciones) =>
    // Each leave of the tab comes here: with no news, nothing is written and no tab is drawn again.
    set((state) =>
      shallow(state.porProfesor[profesorId], asignaciones)
        ? state
        : { porProfesor: { ...state.porProfesor, [profesorId]: asignaciones } },
    ),
}));

persisted(useAlumnosVistosStore, {
  name: 'profesor-alumnos-vistos-v2',
  storage: createMmkvStorage(),
  fields: { porProfesor: v.record(v.string(), v.array(v.number())) },
});
