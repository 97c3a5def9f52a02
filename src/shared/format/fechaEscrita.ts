/** Days as people type them: 05/01/2026, or 2026-01-05. */
import { dateDe } from './calendario';

export type OrdenFecha = 'DD/MM/AAAA' | 'AAAA-MM-DD';

/** 1986-06-15 for 15/6/1986; any other text stays as it is. */
const conAnioDelante = (texto: string) =>
  texto.replace(
    /^(\d{1,2})[-/. ](\d{1,2})[-/. ](\d{4})$/,
    (_texto, dia: string, mes: string, anio: string) =>
      `${anio}-${mes.padStart(2, '0')}-${dia.padStart(2, '0')}`,
  );

/**
 * Writes the separators as the digits come. What holds anything but digits and separators stays as typed. Where the
 * year comes first, a date that was begun with its day is turned round once its year is complete.
 */
export function conSeparadores(texto: string, orden: OrdenFecha): string {
  if (orden === 'DD/MM/AAAA')
    return /^[\d/]*$/.test(texto)
      ? texto.replace(/^(\d{2})(?=\d)/, '$1/').replace(/^(\d{2}\/\d{2})(?=\d)/, '$1/')
      : texto;
  if (!/^[\d-]*$/.test(texto)) return conAnioDelante(texto);
  return conAnioDelante(
    texto
      .replace(/^(\d{4})(?=\d)/, '$1-')
      // No month, but the beginning of a year: "1506-1986".
      .replace(/^(\d{4}-(?!19|20)\d{2})(?=\d)/, '$1-')
      .replace(/^(\d{2})(\d{2})-(?=(19|20)\d{2}$)/, '$1-$2-'),
  );
}

/** 2026-01-05 for 05/01/2026; null unless that day exists. */
export function diaEscrito(texto: string): string | null {
  const [, dia, mes, anio] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(texto.trim()) ?? [];
  const iso = `${anio}-${mes}-${dia}`;
  return dateDe(iso) && iso;
}

/** Whether somebody can have been born on a day like 1986-06-15. */
export const esNacimiento = (dia: string, hoy: string) => dateDe(dia) !== null && dia > '1900' && dia <= hoy;
