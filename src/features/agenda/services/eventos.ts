import { api } from '@/shared/api';
import { errorField } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

/** Only what changes. */
export interface CambioEvento {
  horaInicio?: string;
  duracionMin?: number;
}

const EventoEditado = read.objectOrEmpty({
  evento: read.objectOrEmpty({ inicio: read.textOr(''), fin: read.textOr('') }),
});

/** The id of a work event is the `claseId` that the agenda gives it. */
export async function editarEvento(id: number, cambio: CambioEvento) {
  const { evento } = await api.patch(EventoEditado, path`/mobile/profesor/eventos/${id}`, cambio);
  return evento;
}

export async function borrarEvento(id: number) {
  await api.delete(path`/mobile/profesor/eventos/${id}`);
}

/** Refusals of work events have no codes: the platform words them itself. */
export function mensajeErrorAgenda(error: unknown, otherwise: string): string {
  const mensaje = errorField(error, 'mensaje');
  const detalle = errorField(error, 'detalle');
  if (!mensaje) return otherwise;
  return detalle ? `${mensaje}: ${detalle}` : mensaje;
}
