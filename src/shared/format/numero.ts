function escribir(value: number, decimales: number, puntoDesde: number) {
  const cifras = Math.abs(value).toFixed(decimales);
  const [enteros = '', fraccion] = cifras.split('.');
  const grupos = enteros.length < puntoDesde ? enteros : enteros.replace(/\B(?=(\d{3})+$)/g, '.');
  const signo = value < 0 && Number(cifras) > 0 ? '-' : '';
  return `${signo}${grupos}${fraccion ? `,${fraccion}` : ''}`;
}

/**
 * 1.234,50: a point between thousands and a comma before the decimals, put together by hand because script engines
 * differ in their Spanish. Halves go away from zero, and what rounds to zero has no sign.
 */
export const numero = (value: number, decimales = 0) => escribir(value, decimales, 4);

/** The same as "es-ES" writes it, without the point in four digits: 1234,50 and 12.345. */
export const numeroEs = (value: number, decimales = 0) => escribir(value, decimales, 5);

/** As `numeroEs`, without the zeros that end its decimals. */
export const cifraEs = (valor: number, maxDecimales = 3) =>
  numeroEs(valor, maxDecimales).replace(/,?0+$/, '');

/** A count as a badge has room for it. */
export const hasta99 = (cuantos: number) => (cuantos > 99 ? '99+' : cuantos);

/** A latitude or a longitude as the platform takes it. */
export const seisDecimales = (grados: number) => Number(grados.toFixed(6));
