import { horaMinuto } from '@/shared/format/horas';
import { parsePgTimestamp } from '@/shared/format/timestamp';
import { madridParts } from '@/shared/format/zonas';

/** 09:05 on the school's clock; null for what is no instant. */
export function horaMadrid(instante: string | null | undefined) {
  const date = parsePgTimestamp(instante);
  const partes = date && madridParts(date);
  return partes && horaMinuto(partes.hora, partes.minuto);
}
