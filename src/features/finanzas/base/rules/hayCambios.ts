const falta = (valor: unknown) => valor === null || valor === undefined || typeof valor === 'function';

/** A form without what makes no difference to a person: blanks around a text, the order of keys, empty fields. */
function normalizarBorrador(valor: unknown): unknown {
  if (falta(valor)) return null;
  if (typeof valor === 'string') return valor.trim();
  if (Array.isArray(valor)) return valor.map(normalizarBorrador);
  if (typeof valor !== 'object') return valor;
  return Object.fromEntries(
    Object.entries(valor)
      .filter(([, campo]) => !falta(campo))
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([clave, campo]) => [clave, normalizarBorrador(campo)]),
  );
}

export const hayCambios = (uno: unknown, otro: unknown) =>
  JSON.stringify(normalizarBorrador(uno)) !== JSON.stringify(normalizarBorrador(otro));
