/** The card access number is the six digits in the corner of the card. */
export const canValido = (texto: string) => /^\d{6}$/.test(texto.trim());
