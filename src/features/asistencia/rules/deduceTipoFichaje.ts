import { parsePgTimestamp } from '@/shared/format/timestamp';

interface Fichaje {
  tipo: 'entrada' | 'salida';
  /** A date and time with its offset. */
  hora: string;
}

export type TipoDeducido =
  | { tipo: 'entrada' }
  /** `confirmarPronto`: so soon after the entry that it may be a mistake, and the person is asked first. */
  | { tipo: 'salida'; minutosDesdeEntrada: number; confirmarPronto: boolean }
  | { tipo: null; motivo: 'completo' };

/** What a person clocks next, after their events of the day. */
export function deduceTipoFichaje(eventos: readonly Fichaje[], ahora: Date, minimo = 30): TipoDeducido {
  const entrada = eventos.filter(({ tipo }) => tipo === 'entrada').at(-1);
  if (!entrada) return { tipo: 'entrada' };
  if (eventos.some(({ tipo }) => tipo === 'salida')) return { tipo: null, motivo: 'completo' };
  const desde = parsePgTimestamp(entrada.hora);
  const minutos = desde ? Math.max(0, Math.floor((+ahora - +desde) / 60_000)) : minimo;
  return { tipo: 'salida', minutosDesdeEntrada: minutos, confirmarPronto: minutos < minimo };
}
