/** A number as a field shows it: 12.5 is "12,5", and none is the empty text. */
export const textoDecimal = (valor: number | null) => (valor === null ? '' : String(valor).replace('.', ','));
