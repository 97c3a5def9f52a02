/*
 * Gives the Spanish wording for each face of a card.
 */
import type { CaraDocumento } from '../types';

export const TEXTO_CARA: Record<CaraDocumento, string> = {
  anverso: 'Anverso: la cara con la foto',
  reverso: 'Reverso: la cara de atrás',
};
