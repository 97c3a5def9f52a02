/*
 * Lists the students who could take a class's slot, then gives the slot to the chosen one. A
 * refusal that carries a code becomes a `CrearClaseProfesorError`, as in bookings, so callers can
 * handle both alike.
 */
import * as v from 'valibot';

import { api } from '@/shared/api';
import { errorField, isApiError } from '@/shared/api/ApiError';
import { path } from '@/shared/api/path';
import * as read from '@/shared/api/read';

import { CrearClaseProfesorError } from './reserva';

const AlumnoElegible = v.object({
  matricula_id: read.id,
  nombre: read.textOr(''),
  permiso_codigo: read.textOrNull,
  dni_nie: read.textOrNull,
  saldo_clases: read.numberOrNull,
});
export type AlumnoElegible = v.InferOutput<typeof AlumnoElegible>;

const Elegibles = v.object({ alumnos: read.rows(AlumnoElegible) });

/** The students of the class's centre who could take it, by name or document number. */
export async function fetchAlumnosElegibles(claseId: number, busqueda = '') {
  // A search of blanks alone trims to '' and goes as undefined, not as an empty text.
  const { alumnos } = await api.get(Elegibles, path`/mobile/profesor/clases/${claseId}/alumnos-elegibles`, {
    params: { q: busqueda.trim() || undefined },
  });
  return alumnos;
}

/** With `esperabaLiberada` the platform refuses a slot that somebody else has filled meanwhile. */
export async function reasignarHueco(
  claseId: number,
  matriculaId: number,
  confirmarSinSaldo = false,
  esperabaLiberada = false,
) {
  try {
    await api.post(path`/mobile/profesor/clases/${claseId}/reasignar`, {
      matriculaId,
      confirmarSinSaldo,
      esperabaLiberada,
    });
  } catch (error) {
    const code = errorField(error, 'code');
    // Without a code there is nothing to translate, so the error goes on as it came.
    if (!code || !isApiError(error)) throw error;
    // Without a `mensaje` the message is empty: unlike `errorDeReserva`, no text is looked up
    // here.
    throw new CrearClaseProfesorError(code, error.field('mensaje') ?? '', error.status ?? undefined);
  }
}
