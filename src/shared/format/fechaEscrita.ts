/** Days as people type them: 05/01/2026, or 2026-01-05. */
import { dateDe } from './calendario';

export type OrdenFecha = 'DD/MM/AAAA' | 'AAAA-MM-DD';

/** Writes the separators as the digits come. What holds anything but digits and separators stays as typed. */
export function conSeparadores(texto: string, orden: OrdenFecha): string {
  if (orden === 'DD/MM/AAAA')
    return /^[\d/]*$/.test(texto)
      ? texto.replace(/^(\d{2})(?=\d)/, '$1/').replace(/^(\d{2}\/\d{2})(?=\d)/, '$1/')
      : texto;
  return /^[\d-]*$/.test(texto)
    ? texto.replace(/^(\d{4})(?=\d)/, '$1-').replace(/^(\d{4}-\d{2})(?=\d)/, '$1-')
    : texto;
}

/** 2026-01-05 for 05/01/2026; null unless that day exists. */
export function diaEscrito(texto: string): string | null {
  const [, dia, mes, anio] = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(texto.trim()) ?? [];
  const iso = `${anio}-${mes}-${dia}`;
  return dateDe(iso) && iso;
}
