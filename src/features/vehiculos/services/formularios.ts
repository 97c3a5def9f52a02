type Dato = string | number | null | undefined;

/** The text of an optional part; null, which leaves the part out, when it is blank. 0 is not blank. */
export const talCual = (dato: Dato) => (String(dato ?? '').trim() === '' ? null : String(dato));

export const recortado = (dato: Dato) => talCual(dato)?.trim();
