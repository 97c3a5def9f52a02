const GESTO_DISTANCIA_MIN = 60;
const GESTO_DURACION_MAX_MS = 600;
/** Zoomed in further, a finger pans the picture. */
export const GESTO_ESCALA_MAX = 1.05;

export const GESTOS = ['siguiente', 'anterior', 'cerrar'] as const;
export type Gesto = (typeof GESTOS)[number];

/** What a finger that moved so far, in so long, at this zoom, asks of the viewer. */
export function clasificarGesto(dx: number, dy: number, ms: number, escala: number, dedos = 1): Gesto | null {
  const [x, y] = [Math.abs(dx), Math.abs(dy)];
  const rapido = ms >= 0 && ms < GESTO_DURACION_MAX_MS;
  if (dedos > 1 || !(escala <= GESTO_ESCALA_MAX) || !rapido || Math.max(x, y) < GESTO_DISTANCIA_MIN)
    return null;
  if (x > y) return dx < 0 ? 'siguiente' : 'anterior';
  return y > x ? 'cerrar' : null;
}

/** The same rule for the page, written out: a phone's engine does not keep the source of a function. */
export const JS_CLASIFICAR_GESTO = `
function clasificarGesto(dx, dy, ms, escala, dedos) {
  var x = Math.abs(dx), y = Math.abs(dy);
  if (dedos > 1 || !(escala <= ${GESTO_ESCALA_MAX})) return null;
  if (!(ms >= 0 && ms < ${GESTO_DURACION_MAX_MS}) || Math.max(x, y) < ${GESTO_DISTANCIA_MIN}) return null;
  if (x > y) return dx < 0 ? 'siguiente' : 'anterior';
  return y > x ? 'cerrar' : null;
}`;
