import { createHash } from 'node:crypto';

const PNG = 'data:image/png;base64,';

export const sha256 = (contenido: Buffer | string) => createHash('sha256').update(contenido).digest('hex');

/** A PNG whose bytes have that hash, signed at an instant in UTC. */
export const firmaValida = (firma: unknown, hash: unknown, firmadaA: unknown) =>
  typeof firma === 'string' &&
  firma.startsWith(PNG) &&
  sha256(Buffer.from(firma.slice(PNG.length), 'base64')) === hash &&
  /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(String(firmadaA));
