/** An id from an address or a notification: a positive whole number and nothing besides, else null. */
export function idDeEnlace(parametro: unknown): number | null {
  const texto = typeof parametro === 'number' ? String(parametro) : parametro;
  if (typeof texto !== 'string' || !/^\d+$/.test(texto)) return null;
  const id = Number(texto);
  return id > 0 && Number.isSafeInteger(id) ? id : null;
}
