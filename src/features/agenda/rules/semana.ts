import { isoDe, MESES, MESES_CORTOS } from '@/shared/format/calendario';
import { addDays, diferenciaEnDias, diasSeguidos, lunesDe } from '@/shared/format/dias';

/** The strip of days cuts every month to three letters, September too. */
const mesDeTira = (dia: Date) => MESES[dia.getMonth()]!.slice(0, 3).toLowerCase();
const mesCorto = (dia: Date) => MESES_CORTOS[dia.getMonth()]!;

function deDiaADia(primero: Date, ultimo: Date, mes: (dia: Date) => string, guion: string) {
  const hasta = `${ultimo.getDate()} ${mes(ultimo)}`;
  return primero.getMonth() === ultimo.getMonth()
    ? `${primero.getDate()}${guion}${hasta}`
    : `${primero.getDate()} ${mes(primero)} – ${hasta}`;
}

/** Above the strip of days: "Esta semana", "Semana que viene" or "13–19 ene". */
export function tituloSemana(lunes: Date, hoy: Date): string {
  const distancia = diferenciaEnDias(lunesDe(hoy), lunes);
  if (distancia === 0) return 'Esta semana';
  if (distancia === 7) return 'Semana que viene';
  return deDiaADia(lunes, addDays(lunes, 6), mesDeTira, '–');
}

/** Above the week's grid: "9 – 13 mar". */
export const etiquetaSemana = (dias: Date[]) => deDiaADia(dias[0]!, dias.at(-1)!, mesCorto, ' – ');

/** A day of the strip, spoken: "Hoy, 5 de ene, 2 clases". */
export const etiquetaDia = (dia: Date, esHoy: boolean, clases: number) =>
  `${esHoy ? 'Hoy, ' : ''}${dia.getDate()} de ${mesDeTira(dia)}${clases > 0 ? `, ${clases} clases` : ''}`;

/** The day to select in a week that has just come into view: its first with classes, or its Monday. */
export const diaAlCambiarSemana = (lunes: Date, claseCountByDay: Map<string, number>) =>
  diasSeguidos(lunes, 7).find((dia) => claseCountByDay.get(isoDe(dia))) ?? lunes;
