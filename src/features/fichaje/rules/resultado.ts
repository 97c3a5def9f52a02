import { horaEscrita } from '@/shared/format/horas';

import type { EventoFichaje, TipoFichaje } from '../types';

export interface ContenidoOverlay {
  titulo: string;
  subtitulo?: string;
  /** "ok": recorded or queued. "info": nothing new to record. "aviso": refused. */
  variante: 'ok' | 'info' | 'aviso';
}

interface Suerte {
  /** What the platform made of the event, when it has said so. */
  tipo?: TipoFichaje;
  enCola?: boolean;
}

/** Greets whoever has clocked. */
export function resultadoFichado(
  nombreDePila: string,
  evento: EventoFichaje,
  { tipo, enCola }: Suerte,
): ContenidoOverlay {
  const { hora, verificacionPct: pct } = evento;
  const subtitulo = [
    `${(tipo ?? evento.tipo) === 'entrada' ? 'Entrada' : 'Salida'} ${horaEscrita(hora)} ✅`,
    pct === undefined ? '' : ` · coincidencia ${Math.round(pct)}%`,
    enCola ? ' (se enviará al volver la red)' : '',
  ].join('');
  return { titulo: `Hola ${nombreDePila}`, subtitulo, variante: 'ok' };
}
