/*
 * Keeps each enrolment's target date in a zustand store that is persisted through MMKV under NAME.
 */
import * as v from 'valibot';
import { create } from 'zustand';

import { createMmkvStorage } from '@/shared/storage/mmkv';
import { persisted } from '@/shared/storage/persisted';

const NAME = 'kovri-aula-plan';

interface PlanState {
  /** The day on which the student wants to pass, by enrolment. */
  objetivos: Record<string, string>;
  setObjetivo: (matricula: number, fecha: string) => void;
  clearObjetivo: (matricula: number) => void;
}

export const usePlanStore = create<PlanState>((set) => ({
  objetivos: {},
  setObjetivo: (matricula, fecha) =>
    set(({ objetivos }) => ({ objetivos: { ...objetivos, [matricula]: fecha } })),
  // Destructuring takes the enrolment's entry out and collects the others in a new object; for an
  // enrolment without a date the entries stay the same.
  clearObjetivo: (matricula) => set(({ objetivos: { [matricula]: _, ...objetivos } }) => ({ objetivos })),
}));

persisted(usePlanStore, {
  name: NAME,
  storage: createMmkvStorage(NAME),
  fields: { objetivos: v.record(v.string(), v.string()) },
});
