import { dateDe, isoDe } from '@/shared/format/calendario';
import { addDays } from '@/shared/format/dias';
import { contar } from '@/shared/format/texto';

import type { Vehiculo, VehiculoDetalle } from '../services/registros';

const VISUALES = new Map([
  ['vencido', { color: '#b91c1c', label: 'Vencido' }],
  ['urgente', { color: '#dc2626', label: 'Urgente' }],
  ['proximo', { color: '#d97706', label: 'Próximo' }],
  ['ok', { color: '#16a34a', label: 'Al día' }],
]);

export const vencimientoVisual = (estado: string | null) =>
  VISUALES.get(estado ?? '') ?? { color: '#94a3b8', label: 'Sin datos' };

/** `femenino` for "la ITV". */
export function cuentaAtras(dias: number | null, femenino = false) {
  if (dias === null) return 'sin datos';
  if (dias === 0) return 'hoy';
  return dias > 0
    ? `en ${contar(dias, 'día')}`
    : `${femenino ? 'vencida' : 'vencido'} hace ${contar(-dias, 'día')}`;
}

/** From 0, a year or more before the deadline, to 1 on its day. */
export const progresoVencimiento = (dias: number | null) =>
  dias === null ? 0 : Math.min(1, Math.max(0, (365 - dias) / 365));

export interface Vencimiento {
  tipo: 'itv' | 'seguro';
  label: string;
  femenino: boolean;
  estado: string | null;
  dias: number | null;
  fecha: string | null;
}

/** The ITV and the insurance: as the record has them, and else as the list does. Only the record counts days. */
export const vencimientosDe = (vehiculo: Vehiculo, detalle?: VehiculoDetalle) =>
  (['itv', 'seguro'] as const).map((tipo) => ({
    tipo,
    label: tipo === 'itv' ? 'ITV' : 'Seguro',
    femenino: tipo === 'itv',
    estado: detalle?.[`${tipo}_estado`] ?? vehiculo[`${tipo}_estado`],
    dias: detalle?.[`${tipo}_dias`] ?? null,
    fecha: detalle?.[`vto_${tipo}`] ?? vehiculo[`vto_${tipo}`],
  })) as [Vencimiento, Vencimiento];

export const esAviso = (estado: string | null) => ['proximo', 'urgente', 'vencido'].includes(estado ?? '');

export const esCerrable = (estado: string | null) => estado === 'proximo';

/** With the deadline in it, so that the warning about a renewed ITV or policy is not hidden too. */
export const claveCierre = (vehiculoId: number, tipo: string, fecha: string | null) =>
  `${vehiculoId}|${tipo}|${fecha ?? '-'}`;

function sumarDias(dia: string, dias: number) {
  const date = dateDe(dia.slice(0, 10));
  return date ? isoDe(addDays(date, dias)) : '';
}

/** A week from today, but no later than a week before the deadline. */
export const ocultoHastaAlCerrar = (hoy: string, vencimiento: string) =>
  [sumarDias(hoy, 7), sumarDias(vencimiento, -7)].sort()[0]!;

export const estaOculto = (cierres: Record<string, string>, clave: string, hoy: string) =>
  hoy < (cierres[clave] ?? '');
