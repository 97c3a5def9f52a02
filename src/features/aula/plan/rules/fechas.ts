import { fechaConAnio, MESES } from '@/shared/format/calendario';
import { DAY_MS } from '@/shared/format/dias';

export { diaEscrito as parseFechaExamen } from '@/shared/format/fechaEscrita';

/** Days since a fixed one. Calendar days are counted without hours, so that no clock change shortens them. */
const numeroDeDia = (iso: string) => Date.parse(`${iso}T00:00:00Z`) / DAY_MS;

/** Calendar days from one day to another; none when it is over. */
export const diasHasta = (hoy: string, dia: string) => Math.max(0, numeroDeDia(dia) - numeroDeDia(hoy));

export const diasDespues = (hoy: string, dias: number) =>
  new Date((numeroDeDia(hoy) + dias) * DAY_MS).toISOString().slice(0, 10);

/** "17 de marzo" */
export function diaYMes(iso: string) {
  const [, mes, dia] = iso.split('-').map(Number);
  return `${dia} de ${MESES[mes! - 1]!.toLowerCase()}`;
}

/** "07 Mar"; empty for a date that is none. */
export const diaYMesCorto = (fecha: Date) =>
  fechaConAnio(fecha)
    .replace(/ \d+$/, '')
    .replace(/[a-z]/, (letra) => letra.toUpperCase());
