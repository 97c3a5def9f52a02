/*
 * Describes the session data that comes from outside and checks it before the app relies on it.
 * The static types are inferred from the schemas, so a change to a schema changes the type with
 * it. The two validators return the parsed output, without keys that the schema does not name, or
 * throw the error that `badAnswer` makes.
 */
import * as v from 'valibot';

import { badAnswer } from '@/shared/api/ApiError';
import { ENV } from '@/shared/api/env';

const ids = v.optional(v.array(v.number()));
/**
 * Accepts a missing key, null or a number, so readers have to expect both undefined and null.
 */
const idOrNone = v.optional(v.nullable(v.number()));
/**
 * An empty text is no token: it makes the whole answer invalid.
 */
const token = v.pipe(v.string(), v.minLength(1));

export const userSchema = v.object({
  id: v.number(),
  /** Offline queues name the owner of their entries by it. */
  email: v.string(),
  name: v.optional(v.string()),
  image: v.optional(v.nullable(v.string())),
  /** "superadmin" passes every permission test of the management area. */
  role: v.optional(v.string()),
  /** Permission keys of the management area; "*" stands for all. */
  permisos: v.optional(v.array(v.string())),
  centroId: idOrNone,
  centroIds: ids,
  franquiciaId: idOrNone,
  franquiciaIds: ids,
  organizationId: idOrNone,
});

export const authTokensSchema = v.object({ accessToken: token, refreshToken: token });
export const authResponseSchema = v.object({ ...authTokensSchema.entries, user: userSchema });

export type User = v.InferOutput<typeof userSchema>;
type AuthTokens = v.InferOutput<typeof authTokensSchema>;
type AuthResponse = v.InferOutput<typeof authResponseSchema>;

/**
 * Only `id` and `tipo` can make an identity invalid. The other fields fall back one by one: a
 * `centroId` of 'x' becomes null and the rest is kept.
 */
export const identidadSchema = v.object({
  id: v.number(),
  tipo: v.string(),
  tenantId: v.fallback(v.number(), ENV.TENANT_ID),
  franquiciaId: v.fallback(v.nullable(v.number()), null),
  centroId: v.fallback(v.nullable(v.number()), null),
  label: v.fallback(v.string(), ''),
});

/** The identity that the person works as. */
export type IdentidadActiva = v.InferOutput<typeof identidadSchema>;

export function validateAuthResponse(value: unknown): AuthResponse {
  const result = v.safeParse(authResponseSchema, value);
  if (!result.success) throw badAnswer('Respuesta de autenticación inválida del servidor');
  return result.output;
}

export function validateAuthTokens(value: unknown): AuthTokens {
  const result = v.safeParse(authTokensSchema, value);
  if (!result.success) throw badAnswer('Respuesta de refresh inválida del servidor');
  return result.output;
}
