/** The job board's own accent. */
export const BOLSA_COLOR = '#aa3c79';
