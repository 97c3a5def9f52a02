/** Stands under the reader's own error, which may be the card's bare status. */
export const CONSEJO_CHIP =
  'Comprueba el código CAN y apoya el DNI en la parte trasera del móvil sin moverlo.';
