import { fechaConAnio, MESES } from '@/shared/format/calendario';
import { DAY_MS } from '@/shared/format/dias';

/** Days since a fixed one. Calendar days are counted without hours, so that no clock change shortens them. */
const numeroDeDia = (iso: string) => Date.parse(`${iso}T00:00:00Z`) / DAY_MS;

/** Calendar days from one day to another; none when it is over. */
export const diasHasta = (hoy: string, dia: string) => Math.max(0, numeroDeDia(dia) - numeroDeDia(hoy));

export const diasDespues = (hoy: string, dias: number) =>
  new Date((numeroDeDia(hoy) + dias) * DAY_MS).toISOString().slice(0, 10);

/** The exam date typed as day/month/year; null unless that day exists. */
export function parseFechaExamen(texto: string): string | null {
  const [, dia, mes, ano] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(texto.trim()) ?? [];
  if (!dia || !mes || !ano) return null;
  const iso = `${ano}-${mes}-${dia}`;
  const fecha = new Date(`${iso}T00:00:00Z`);
  // An impossible day is refused by some engines and carried over into the next month by others.
  return !Number.isNaN(fecha.getTime()) && fecha.toISOString().startsWith(iso) ? iso : null;
}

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
