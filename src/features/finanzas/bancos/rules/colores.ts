/**
 * Hex colours; `estadoAnillo` takes the last two for its states.
 */
export const ROJO_SALIDA = '#991b1b';
export const VERDE_ENTRADA = '#166534';

export const COLOR_CONCILIADO = '#166534';
export const COLOR_A_MEDIAS = '#5b21b6';
