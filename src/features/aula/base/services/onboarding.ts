import * as v from 'valibot';

import { api } from '@/shared/api';
import * as read from '@/shared/api/read';

const Onboarding = v.object({
  /** Only `false` itself sends the student to the wizard. */
  completed: read.orNull(v.boolean()),
  objetivoTipo: read.textOrNull,
  experiencia: read.textOrNull,
  metodoPreferido: read.textOrNull,
  tiempoDiario: read.textOrNull,
  /** Year-month-day; only with a goal that has an exam date. */
  objetivoFecha: read.textOrNull,
});

export type OnboardingAula = v.InferOutput<typeof Onboarding>;

export type RespuestasOnboarding =
  | {
      objetivoTipo: string;
      experiencia: string;
      metodoPreferido: string;
      tiempoDiario: string;
      objetivoFecha?: string;
    }
  | { skip: true };

export const getOnboarding = () => api.get(Onboarding, '/mobile/aula/onboarding');

export async function saveOnboarding(respuestas: RespuestasOnboarding) {
  await api.put('/mobile/aula/onboarding', respuestas);
}
