/** As the platform's searches compare a text: without accents and capitals. */
export const plano = (texto: string) => texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
