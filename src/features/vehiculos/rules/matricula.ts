const ACTUAL = { separador: ' ', actual: true, ciclomotor: false };
const PROVINCIAL = { separador: '-', actual: false, ciclomotor: false };

/** The first form that fits decides: a moped's plate would also pass for a current one with a letter. */
const FORMAS = [
  { forma: /^(C)(\d{4})([A-Z]{3})$/, separador: ' ', actual: false, ciclomotor: true },
  { forma: /^([A-Z]?)(\d{4})([A-Z]{3})$/, ...ACTUAL },
  { forma: /^([A-Z]{1,2})(\d{4})([A-Z]{1,2})$/, ...PROVINCIAL },
  { forma: /^([A-Z]{1,2})(\d{4,5})([A-Z]?)$/, ...PROVINCIAL },
];

/** A Spanish number plate as it is written. `actual` ones have the blue band, a `ciclomotor`'s is yellow. */
export function formatMatricula(matricula: string) {
  const escrita = matricula.trim().toUpperCase();
  for (const { forma, separador, actual, ciclomotor } of FORMAS) {
    const grupos = forma.exec(escrita.replace(/[\s-]/g, ''));
    if (grupos) return { texto: grupos.slice(1).filter(Boolean).join(separador), actual, ciclomotor };
  }
  return { texto: escrita, actual: false, ciclomotor: false };
}
