import * as v from 'valibot';

/** Latitude, longitude and second. */
const Punto = v.tuple([v.number(), v.number(), v.number()]);
export type Punto = v.InferOutput<typeof Punto>;

/** Whose route it is: the account, in lower case, and the identity as which the class was given. */
const Propietario = v.object({ ownerEmail: v.nullish(v.string()), identidadId: v.nullish(v.number()) });
export type Propietario = v.InferOutput<typeof Propietario>;

/** The one route that this phone is recording. */
export const Grabacion = v.object({
  ...Propietario.entries,
  claseId: v.number(),
  /** Points that are in no segment yet, oldest first. */
  buffer: v.array(Punto),
  nextSeq: v.number(),
  startedAt: v.string(),
});
export type Grabacion = v.InferOutput<typeof Grabacion>;

/** A piece of a route that waits to be sent. */
export const Tramo = v.object({
  ...Propietario.entries,
  localId: v.string(),
  claseId: v.number(),
  seq: v.number(),
  puntos: v.array(Punto),
  /** It closes the route of its class. */
  cerrar: v.boolean(),
  retries: v.fallback(v.number(), 0),
  /** The platform refused it: it only stays until the instructor has been told. */
  rechazado: v.optional(v.boolean()),
});
export type Tramo = v.InferOutput<typeof Tramo>;
