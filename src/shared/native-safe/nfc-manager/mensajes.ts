/** What the phone itself says when a card cannot be read; the texts reach the user as they stand. */
export const LECTURA_CANCELADA = 'Lectura cancelada.';
export const CONTACTO_PERDIDO = 'Se ha perdido el contacto con el DNI.';
export const TARJETA_NO_LEIDA = 'El teléfono no ha podido conectar con la tarjeta.';
