import { numeroEs } from './numero';

/** 1234,50 €, with a blank at which no line breaks. */
export const formatCurrency = (importe: number | null | undefined) =>
  importe === null || importe === undefined ? '0,00 €' : `${numeroEs(importe, 2)}\u00a0€`;
