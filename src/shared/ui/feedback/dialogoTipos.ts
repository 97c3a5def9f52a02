interface BotonDialogo<Clave extends string> {
  key: Clave;
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface Pregunta<Clave extends string> {
  title: string;
  text?: string;
  /** At most three: the phone's own dialog has no room for more. */
  buttons: BotonDialogo<Clave>[];
  /** False when only a button answers it: neither a tap beside it nor the back action. */
  dismissable?: boolean;
}
