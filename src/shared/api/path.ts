/**
 * A path with values in it, each encoded as one segment: path`/mobile/contactos/${id}/documentos`.
 * A value that would change the path itself is refused.
 */
export function path(parts: TemplateStringsArray, ...values: (string | number)[]): string {
  return parts.reduce((made, part, i) => {
    const value = String(values[i - 1]);
    if (/^\.{0,2}$/.test(value)) throw new Error('Not a path segment');
    return made + encodeURIComponent(value) + part;
  });
}
