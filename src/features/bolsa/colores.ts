/** The job board's own accent. */
export const BOLSA_COLOR = '#aa3c79';

/** Of what moves a student on: confirming, calling, registering a class, and the classes signed. */
export const CONFIRMAR_COLOR = '#10B981';

/** Around a card that is urgent or has gone wrong. */
export const ALERTA_BORDE = '#fecaca';
