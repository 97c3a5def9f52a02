/** A whole number at the beginning of a route parameter; null without one. */
export function enteroDe(parametro: string | undefined) {
  const numero = Number.parseInt(parametro ?? '', 10);
  return Number.isNaN(numero) ? null : numero;
}
