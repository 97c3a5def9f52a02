import { diasEntre, esDia } from '@/shared/format/diasContables';

export const ESTADOS_COBRO = ['anulada', 'pagada', 'parcial', 'vencida', 'pendiente'] as const;
type EstadoCobro = (typeof ESTADOS_COBRO)[number];

/** In cents: an invoice that is so much short counts as paid. */
const TOLERANCIA_COBRO = 1;
const DIAS_SIN_VENCIMIENTO = 30;

type Fecha = string | null | undefined;
type Importe = number | string | null | undefined;

/** One that is due today is not overdue yet, nor is one of which no date is known. */
export function cobroVencido(emision: Fecha, vencimiento: Fecha, hoy: string): boolean {
  if (vencimiento && vencimiento.length >= 10) return vencimiento.slice(0, 10) < hoy;
  const dia = emision?.slice(0, 10);
  return esDia(dia) && diasEntre(dia, hoy) > DIAS_SIN_VENCIMIENTO;
}

interface Cobro {
  total: Importe;
  cobrado: Importe;
  anulada: boolean;
  emision: Fecha;
  vencimiento?: Fecha;
  hoy: string;
}

/** Without the sign of a credit note. In euros, 2.01 would come out more than a cent short of 2.02. */
const centimos = (importe: Importe) => Math.round(Math.abs(Number(importe) || 0) * 100);

export function estadoCobro({ total, cobrado, anulada, emision, vencimiento, hoy }: Cobro): EstadoCobro {
  if (anulada) return 'anulada';
  if (centimos(cobrado) >= centimos(total) - TOLERANCIA_COBRO) return 'pagada';
  if (centimos(cobrado) > 0) return 'parcial';
  return cobroVencido(emision, vencimiento, hoy) ? 'vencida' : 'pendiente';
}

export const admiteCobro = (estado: string) => estado !== 'pagada' && estado !== 'anulada';
