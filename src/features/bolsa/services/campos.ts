/** What the job board's answers have in common. */
import * as v from 'valibot';

import * as read from '@/shared/api/read';

export const BOLSA = '/mobile/profesor/bolsa';

/** A number or a text; it goes back to the platform as it came. */
export const id = v.union([v.number(), v.pipe(v.string(), v.nonEmpty())]);
export const idOrNull = read.orNull(id);
export type IdBolsa = v.InferOutput<typeof id>;

export const textos = read.rowsOrNone(read.text);

export const SIN_NOMBRE = 'Alumno';
export const nombreAlumno = read.or(v.pipe(read.text, v.nonEmpty()), SIN_NOMBRE);

/** A list comes bare, or under one member of an object. */
export const listaEn = <Fila>(miembro: string, fila: v.GenericSchema<unknown, Fila>) =>
  v.pipe(
    v.optional(v.unknown(), null),
    v.transform((cuerpo): unknown =>
      Array.isArray(cuerpo) ? cuerpo : (cuerpo as Record<string, unknown> | null)?.[miembro],
    ),
    read.rows(fila) as v.GenericSchema<unknown, Fila[]>,
  );
