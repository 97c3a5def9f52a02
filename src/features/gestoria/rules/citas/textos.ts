import { dateDe, fechaLarga } from '@/shared/format/calendario';
import { enTabla } from '@/shared/format/tabla';
import { capitalizeFirst } from '@/shared/format/texto';

import type { Cita } from '../../services/citas';

const ESTADO_LABELS = {
  programada: 'Programada',
  confirmada: 'Confirmada',
  completada: 'Completada',
  cancelada: 'Cancelada',
  no_show: 'No presentado',
};

const ESTADO_COLORS = {
  programada: { bg: '#dbeafe', fg: '#1e40af' },
  confirmada: { bg: '#dcfce7', fg: '#166534' },
  completada: { bg: '#f1f5f9', fg: '#475569' },
  cancelada: { bg: '#fee2e2', fg: '#991b1b' },
  no_show: { bg: '#fef3c7', fg: '#92400e' },
} satisfies Record<keyof typeof ESTADO_LABELS, object>;

/** The home's block of today has longer words of its own. */
const TIPO_SERVICIO_LABELS = {
  renta: 'Renta',
  renta_online: 'Renta online',
  iva_trimestral: 'IVA',
  transferencia: 'Transferencia',
  otro: 'Otro',
};

/** A state that the app does not know is shown as it comes, on grey. */
export const aspectoEstado = (estado: string) => ({
  label: enTabla(ESTADO_LABELS, estado) ?? estado,
  ...(enTabla(ESTADO_COLORS, estado) ?? { bg: '#e5e7eb', fg: '#374151' }),
});

export const formatHora = (hora: string | null) => hora?.slice(0, 5) || '—';

export const nombreCliente = ({ contacto_nombre }: Cita) => contacto_nombre ?? 'Sin nombre';

export function tipoServicioLabel(cita: Pick<Cita, 'tipo_servicio' | 'tipo_servicio_otro'>): string {
  const { tipo_servicio: tipo, tipo_servicio_otro: otro } = cita;
  if (tipo === 'otro' && otro) return `Otro: ${otro}`;
  return enTabla(TIPO_SERVICIO_LABELS, tipo) ?? tipo;
}

/** Martes, 10 de marzo de 2026; what is more or less than a day stays as it came. */
export function formatFechaLarga(fecha: string): string {
  const dia = dateDe(fecha);
  return dia ? capitalizeFirst(`${fechaLarga(dia)} de ${dia.getFullYear()}`) : fecha;
}

export const gcalEventUrl = (eventId: string) =>
  `https://calendar.google.com/calendar/event?eid=${encodeURIComponent(eventId)}`;
