const PASO = 24;

/** The last position that a slider may reach. A value above `maximo` may stay or shrink, but not grow. */
export function topeDe(opciones: number[], posicion: number, maximo?: number | null): number {
  return Math.max(
    posicion,
    opciones.findLastIndex((opcion) => opcion <= (maximo ?? Infinity)),
  );
}

/** Where a drag that began at a position has got to. Half a step counts upwards, but not downwards. */
export const posicionTras = (posicion: number, subida: number, tope: number) =>
  Math.max(0, Math.min(tope, posicion + Math.round(subida / PASO)));
