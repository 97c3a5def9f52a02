/** The shape of a Spanish tax id, a foreigner's included. Its check letter is the platform's to judge. */
export const RE_NIF = /^[A-Z0-9][0-9]{7}[A-Z0-9]$/i;
