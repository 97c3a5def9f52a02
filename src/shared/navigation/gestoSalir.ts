let bloqueos = 0;

/**
 * Keeps a screen that closes with a horizontal swipe from closing while something covers it: a camera, a viewer, the
 * chip reader. Each holder gives back its own lock, once, however it is closed.
 */
export function bloquearGestoSalir(): () => void {
  let puesto = true;
  bloqueos += 1;
  return () => {
    if (puesto) bloqueos -= 1;
    puesto = false;
  };
}

export const gestoSalirBloqueado = (): boolean => bloqueos > 0;

/** Whether a movement since the touch began, in points, is meant sideways. */
export const esGestoHorizontal = (dx: number, dy: number): boolean =>
  Math.abs(dx) > 25 && Math.abs(dx) > 2.5 * Math.abs(dy);

/** Whether a swipe that ends here, at this speed in points per millisecond, leaves the screen. */
export const debeSalir = (dx: number, vx: number): boolean =>
  Math.abs(dx) > 90 || (Math.abs(vx) > 0.6 && Math.abs(dx) > 30);
