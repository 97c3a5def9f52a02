import type { LineaVenta } from '../../rules/lineaVenta';

/** What each part of a line's card is given. */
export interface ParteLinea {
  linea: LineaVenta;
  cambiar: (cambios: Partial<LineaVenta>) => void;
  disabled: boolean;
}
