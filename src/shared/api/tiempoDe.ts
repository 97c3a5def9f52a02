/** Ms for a request that carries files. */
export const TIEMPO_SUBIDA = 60_000;

/** The time-out of a request for many: a queue's entries, with their photos, are as heavy as an upload. */
export const tiempoDe = (entradas: unknown[]) => (entradas.length > 1 ? TIEMPO_SUBIDA : undefined);
