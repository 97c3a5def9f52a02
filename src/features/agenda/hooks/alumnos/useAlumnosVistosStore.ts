import * as v from 'valibot';
import { create } from 'zustand';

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
    set(({ porProfesor }) => ({ porProfesor: { ...porProfesor, [profesorId]: asignaciones } })),
}));

persisted(useAlumnosVistosStore, {
  name: 'profesor-alumnos-vistos-v2',
  storage: createMmkvStorage(),
  fields: { porProfesor: v.record(v.string(), v.array(v.number())) },
});
