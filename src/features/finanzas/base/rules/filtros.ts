export interface OpcionFiltro<Valor extends string = string> {
  value: Valor;
  label: string;
  /** For a screen reader. */
  detalle?: string;
}

/** One group of the filter sheet, of which one option is chosen. */
export interface SeccionFiltro {
  clave: string;
  titulo: string;
  opciones: readonly OpcionFiltro[];
  valor: string;
  onChange: (valor: string) => void;
}
