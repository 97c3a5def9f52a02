interface BotonDialogo<Clave extends string> {
  clave: Clave;
  texto: string;
  estilo?: 'default' | 'cancel' | 'destructive';
}

export interface Pregunta<Clave extends string> {
  titulo: string;
  texto?: string;
  /** At most three: the phone's own dialog has no room for more. */
  botones: BotonDialogo<Clave>[];
}
