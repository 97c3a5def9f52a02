import { enTabla } from '@/shared/format/tabla';
import { horaEscrita } from '@/shared/format/horas';

import type { EventoAgenda } from '../services/agenda';

const VISUALES = {
  taller: { icon: 'wrench', color: '#ea580c' },
  itv: { icon: 'clipboard-check-outline', color: '#0d9488' },
  oficina: { icon: 'office-building-outline', color: '#b45309' },
  vacaciones: { icon: 'palm-tree', color: '#16a34a' },
  desplazamiento: { icon: 'map-marker-distance', color: '#0284c7' },
  festivo: { icon: 'calendar-star', color: '#7c3aed' },
  ausencia: { icon: 'account-off-outline', color: '#64748b' },
  curso_cap: { icon: 'book-open-variant', color: '#374151' },
  clase_teorica: { icon: 'book-outline', color: '#4f46e5' },
} as const;

const OTRO = { icon: 'calendar-blank', color: '#64748b' } as const;

/** A concept's colour, and its icon among the Material Design Icons. */
export const eventoVisual = (slug: string | null | undefined) => enTabla(VISUALES, slug) ?? OTRO;

/** The minute of the day of a time as it is written; NaN when it is none. */
function minutoEscrito(texto: string): number {
  const [hora = 0, minuto = 0] = horaEscrita(texto).split(':').map(Number);
  return hora * 60 + minuto;
}

function instanteLocal(fecha: string, hora: string) {
  const [anio = NaN, mes = 1, dia = 1] = fecha ? fecha.split('-').map(Number) : [];
  return new Date(anio, mes - 1, dia, 0, minutoEscrito(hora)).getTime() || 0;
}

/** In ms, its day and time taken on the device's clock; 0 when they can't be read. */
export const eventoInicioMs = ({ fecha, inicio }: EventoAgenda) => instanteLocal(fecha, inicio);

/** On the event's own day, also when it runs past midnight. */
export const eventoFinMs = ({ fecha, fin }: EventoAgenda) => instanteLocal(fecha, fin);

export const horasEvento = ({ inicio, fin }: EventoAgenda) =>
  Math.max(0, (minutoEscrito(fin) - minutoEscrito(inicio)) / 60) || 0;
