import { DAY_MS } from '@/shared/format/dias';
import { msDeFecha } from '@/shared/format/timestamp';

import type { Conversacion } from '../services/mensajes';

const DIAS_AUTO_ARCHIVO = 15;

/** The students with whom everything has been read and nothing has been said for so many days. */
export function idsParaAutoArchivar(
  conversaciones: Pick<Conversacion, 'alumno_persona_id' | 'no_leidos' | 'ultimo_at'>[],
  ahora: number,
  dias = DIAS_AUTO_ARCHIVO,
): number[] {
  const limite = ahora - dias * DAY_MS;
  return conversaciones
    .filter(({ no_leidos, ultimo_at }) => no_leidos <= 0 && msDeFecha(ultimo_at) < limite)
    .map(({ alumno_persona_id }) => alumno_persona_id);
}
