import * as v from 'valibot';

import { ApiError } from './ApiError';
import type { ApiAnswer } from './transport';

/** The body as the schema describes it. An answer that lacks what the app needs counts as a failed request. */
export function readAnswer<Schema extends v.GenericSchema>(
  schema: Schema,
  { status, headers, data }: ApiAnswer,
): v.InferOutput<Schema> {
  const read = v.safeParse(schema, data);
  if (read.success) return read.output;
  const where = v.getDotPath(read.issues[0]) ?? 'body';
  throw new ApiError(`Respuesta inesperada de la plataforma (${where})`, { status, headers, body: null });
}

/** With a schema first, a call gives the body as the schema reads it; without one, the answer unread. */
interface Call<Rest extends unknown[]> {
  <Schema extends v.GenericSchema>(
    schema: Schema,
    path: string,
    ...rest: Rest
  ): Promise<v.InferOutput<Schema>>;
  (path: string, ...rest: Rest): Promise<ApiAnswer>;
}

export function withSchema<Rest extends unknown[]>(
  call: (path: string, ...rest: Rest) => Promise<ApiAnswer>,
) {
  return (async (first: string | v.GenericSchema, ...rest: unknown[]) =>
    typeof first === 'string'
      ? call(first, ...(rest as Rest))
      : readAnswer(first, await call(...(rest as [string, ...Rest])))) as Call<Rest>;
}
