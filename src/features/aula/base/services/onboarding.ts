import * as v from 'valibot';

import { api } from '@/shared/api';
import { readAnswer } from '@/shared/api/readAnswer';

const texto = v.nullish(v.string());

const Onboarding = v.object({
  completed: v.nullish(v.boolean()),
  objetivoTipo: texto,
  experiencia: texto,
  metodoPreferido: texto,
  tiempoDiario: texto,
  /** Year-month-day; only with a goal that has an exam date. */
  objetivoFecha: texto,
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

export const getOnboarding = async () => readAnswer(Onboarding, await api.get('/mobile/aula/onboarding'));

export async function saveOnboarding(respuestas: RespuestasOnboarding) {
  await api.put('/mobile/aula/onboarding', respuestas);
}
