/**
 * 1.234,50: a point between thousands and a comma before the decimals, put together by hand because script engines
 * differ in their Spanish. Halves go away from zero.
 */
export function numero(value: number, decimales = 0): string {
  const [enteros, fraccion] = Math.abs(value).toFixed(decimales).split('.');
  const grupos = enteros!.replace(/\B(?=(\d{3})+$)/g, '.');
  return `${value < 0 ? '-' : ''}${grupos}${fraccion ? `,${fraccion}` : ''}`;
}
