/**
 * Gives the initials of the first two words, "ana ruiz" becoming "AR", or "?" for a blank or
 * missing name.
 */
export const iniciales = (nombre: string | null | undefined) =>
  (nombre ?? '')
    .trim()
    .split(/\s+/, 2)
    .map((palabra) => palabra.charAt(0).toUpperCase())
    .join('') || '?';
