import * as v from 'valibot';

import { ApiError } from './ApiError';

interface Respuesta {
  status: number;
  headers: Record<string, string>;
  data: unknown;
}

/** The body as the schema describes it. An answer that lacks what the app needs counts as a failed request. */
export function leer<Schema extends v.GenericSchema>(
  schema: Schema,
  { status, headers, data }: Respuesta,
): v.InferOutput<Schema> {
  const leido = v.safeParse(schema, data);
  if (leido.success) return leido.output;
  const campo = v.getDotPath(leido.issues[0]) ?? 'cuerpo';
  throw new ApiError(`Respuesta inesperada: ${campo}`, { status, headers, body: null });
}
