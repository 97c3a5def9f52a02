import type { TipoDocumento } from '../types';
import { normalizeDocumento } from './numeroDocumento';

// Made for what text recognition gives for whole cards: upper case, lines in any order, values beside or under
// their labels. Word borders are those of the letters A to Z.
const NIE = /\b([XYZ]\s*\d{7}\s*[A-Z])\b/i;
const DNI = /\b(\d{8}\s*[A-Z])\b/i;
const APELLIDOS_LABEL = /APELLIDOS?\s*[:-]?\s*([A-ZÁÉÍÓÚÑ][A-ZÁÉÍÓÚÑ ]{2,40})/i;
const NOMBRE_LABEL = /NOMBRE\s*[:-]?\s*([A-ZÁÉÍÓÚÑ][A-ZÁÉÍÓÚÑ ]{2,30})/i;

/** The label of the next field, when it was recognised on the same line. */
const TRAS_APELLIDOS = /\b(NOMBRE|SEXO|NAC|NACIONALIDAD|FECHA|VALID|ESP)\b.*/i;

/** The document number of a recognised text. An NIE anywhere wins over a number in the form of a DNI. */
export function numeroEnTexto(texto: string): { tipo: TipoDocumento; numero: string } | null {
  const nie = NIE.exec(texto)?.[1];
  if (nie) return { tipo: 'NIE', numero: normalizeDocumento(nie) };
  const dni = DNI.exec(texto)?.[1];
  return dni ? { tipo: 'DNI', numero: normalizeDocumento(dni) } : null;
}

function trasEtiqueta(texto: string, etiqueta: RegExp, corte: RegExp) {
  const valor = etiqueta.exec(texto)?.[1] ?? '';
  return valor.trim().replace(corte, '').trim();
}

/** The surnames after their label, empty when there are none. */
export const apellidosEnTexto = (texto: string) => trasEtiqueta(texto, APELLIDOS_LABEL, TRAS_APELLIDOS);

/** The given names after their label, up to what `corte` finds. */
export const nombreEnTexto = (texto: string, corte: RegExp) => trasEtiqueta(texto, NOMBRE_LABEL, corte);
