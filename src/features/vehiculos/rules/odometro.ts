export const ODOMETRO_DIGITOS = 7;
const ODOMETRO_MAX = 9_999_999;
const ODOMETRO_PX_POR_PASO = 28;

const acotar = (valor: number) => Math.min(ODOMETRO_MAX, Math.max(0, Math.trunc(valor) || 0));

export const digitosDe = (cifra: string | number) => [
  ...String(acotar(Number(cifra))).padStart(ODOMETRO_DIGITOS, '0'),
];

/** The last digit never counts: a zero is shown as one. */
export function cerosIzquierda(digitos: string[]) {
  const primero = digitos.findIndex((digito) => digito !== '0');
  return primero < 0 ? digitos.length - 1 : primero;
}

/** `lugar` is the power of ten that a drum moves. The drums are one number: steps carry into the higher places. */
export const aplicarPasoDigito = (base: number, lugar: number, pasos: number) =>
  acotar(acotar(base) + pasos * 10 ** lugar);

/** Upwards counts up. */
export const pasosDeArrastre = (dy: number, pxPorPaso = ODOMETRO_PX_POR_PASO) =>
  Math.trunc(-dy / pxPorPaso) || 0;

/** The more a drum is worth, the farther the finger must go: a slip does not add a thousand km. */
export const pxPorPasoDe = (lugar: number) => 12 * 2 ** Math.min(3, Math.max(0, lugar));
