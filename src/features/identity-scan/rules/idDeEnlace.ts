/** An id as a link carries it; nothing for what is no positive whole number. */
export function idDeEnlace(texto: unknown): number | undefined {
  const id = typeof texto === 'string' && /^\d+$/.test(texto) ? Number(texto) : 0;
  return id > 0 && Number.isSafeInteger(id) ? id : undefined;
}
