/** The days (2026-01-05) and months (2026-01) of the accounting area: texts, whose order is the calendar's. */
import { MESES, MESES_CORTOS } from './calendario';
import { DAY_MS } from './dias';
import { madridParts } from './zonas';

export const esDia = (texto: unknown): texto is string =>
  typeof texto === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(texto);

export const hoyMadrid = (instante = new Date()) => madridParts(instante).fecha;

/** Throws for what has not the shape of a day. */
export function partes(dia: string) {
  if (!esDia(dia)) throw new Error(`Fecha inválida: ${JSON.stringify(dia)}`);
  const [anio, mes, numero] = dia.split('-').map(Number) as [number, number, number];
  return { anio, mes, numero };
}

/** In UTC every day has 24 hours. */
function enUtc(dia: string) {
  const { anio, mes, numero } = partes(dia);
  return Date.UTC(anio, mes - 1, numero);
}

export const sumarDias = (dia: string, dias: number) =>
  new Date(enUtc(dia) + dias * DAY_MS).toISOString().slice(0, 10);

export const diasEntre = (desde: string, hasta: string) => (enUtc(hasta) - enUtc(desde)) / DAY_MS;

export const lunesDelDia = (dia: string) => sumarDias(dia, -((new Date(enUtc(dia)).getUTCDay() + 6) % 7));

export function mismaFechaAnioAnterior(fecha: string): string {
  const dia = fecha.slice(0, 10);
  return `${partes(dia).anio - 1}${dia.slice(4).replace('-02-29', '-02-28')}`;
}

/** Three letters each: "sep", where the rest of the app writes "sept". */
const mesCorto = (mes: number) => MESES_CORTOS[mes - 1]?.slice(0, 3);

/** 5 ene */
export function diaMes(dia: string): string {
  const { mes, numero } = partes(dia);
  return `${numero} ${mesCorto(mes)}`;
}

/** 5 ene 2026; any other text stays as it is. */
export function fechaCorta(dia: string | null | undefined): string {
  if (!dia) return '—';
  return esDia(dia) && mesCorto(partes(dia).mes) ? `${diaMes(dia)} ${dia.slice(0, 4)}` : dia;
}

export const mesDe = (dia: string | null | undefined) => (esDia(dia) ? dia.slice(0, 7) : null);

const numeroDeMes = (mes: string) => (/^\d{4}-\d{2}$/.test(mes) ? Number(mes.slice(5)) : 0);

/** Enero 2026; any other text stays as it is. */
export function nombreMes(mes: string): string {
  const nombre = MESES[numeroDeMes(mes) - 1];
  return nombre ? `${nombre} ${mes.slice(0, 4)}` : mes;
}

/** "sep", and "ene 26" where a year begins. */
export function etiquetaMesCorta(mes: string): string {
  const numero = numeroDeMes(mes);
  return numero === 1 ? `ene ${mes.slice(2, 4)}` : (mesCorto(numero) ?? mes);
}
