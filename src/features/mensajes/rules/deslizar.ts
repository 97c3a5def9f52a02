/** A left swipe on a row, by how far the finger is from where it came down, in points. */

export const ANCHO_ACCION = 96;
export const UMBRAL_ACCION = 64;

/** Anything that is more up or down than to the left belongs to the list, which scrolls. */
export const empiezaDeslizar = (dx: number, dy: number) => dx < -8 && Math.abs(dx) > Math.abs(dy);

export const desplazamiento = (dx: number) => Math.max(-ANCHO_ACCION, Math.min(0, dx));

export const completaAccion = (dx: number) => dx < -UMBRAL_ACCION;
