import * as v from 'valibot';

import { ApiError } from './ApiError';
import type { ApiAnswer } from './transport';

/** The body as the schema describes it. An answer that lacks what the app needs counts as a failed request. */
export function readAnswer<Schema extends v.GenericSchema>(
  schema: Schema,
  { status, headers, data }: ApiAnswer<unknown>,
): v.InferOutput<Schema> {
  const read = v.safeParse(schema, data);
  if (read.success) return read.output;
  const where = v.getDotPath(read.issues[0]) ?? 'body';
  throw new ApiError(`Respuesta inesperada de la plataforma (${where})`, { status, headers, body: null });
}
