import { useOnboarding } from '@/features/aula/base';
import { useTodayKey } from '@/shared/hooks/useTodayKey';

import type { Plan } from '../components/PlanDeHoy';
import { diasDespues } from '../rules/fechas';
import { usePlanStore } from '../store';

/** What the student works towards: the goal of the onboarding, else the date kept on this device for their enrolment. */
export function usePlan(matricula: number | undefined) {
  const { data: onboarding } = useOnboarding();
  const { objetivos, setObjetivo, clearObjetivo } = usePlanStore();
  const hoy = useTodayKey();
  const objetivo = matricula === undefined ? undefined : objetivos[matricula];
  const plan: Plan =
    onboarding?.completed && onboarding.objetivoTipo
      ? { forma: 'onboarding', objetivoTipo: onboarding.objetivoTipo }
      : objetivo
        ? { forma: 'fecha', objetivo, hoy }
        : { forma: 'sinFecha' };

  return {
    plan,
    fijarDias: (dias: number) => matricula !== undefined && setObjetivo(matricula, diasDespues(hoy, dias)),
    quitarFecha: () => matricula !== undefined && clearObjetivo(matricula),
  };
}
