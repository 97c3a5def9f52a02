import { addDays, diferenciaEnDias, diasSeguidos, diasSemanaDe, lunesDe } from '@/shared/format/dias';

import { esVistaSemanal, ultimoDiaSemana, type VistaAgenda } from './vista';

const DIAS_POR_DELANTE = 28;

/** From one midnight up to, but without, another. */
export interface Rango {
  desde: Date;
  hasta: Date;
}

/**
 * What the agenda asks for: four weeks from today, stretched to hold the selected day and its week. `historia` is how
 * many days the instructor has paged into the past.
 */
export function rangoCargado(hoy: Date, diaSel: Date, vista: VistaAgenda, historia: number) {
  const semanal = esVistaSemanal(vista);
  const atras = Math.max(
    historia,
    semanal ? diferenciaEnDias(lunesDe(hoy), hoy) : 0,
    diferenciaEnDias(diaSel, hoy),
  );
  const adelante = Math.max(DIAS_POR_DELANTE, diferenciaEnDias(hoy, diaSel) + 7);
  const dias = diasSeguidos(addDays(hoy, -atras), atras + adelante);
  const semana = semanal ? diasSemanaDe(diaSel, ultimoDiaSemana(vista)) : [];
  // No week ends more than seven days after its selected day: only the start can need stretching.
  const desde = semana[0] && semana[0] < dias[0]! ? semana[0] : dias[0]!;
  return { dias, semana, desde, hasta: addDays(hoy, adelante) };
}

export const cubre = ({ desde, hasta }: Rango, dias: Date[]) =>
  dias.every((dia) => desde <= dia && dia < hasta);
