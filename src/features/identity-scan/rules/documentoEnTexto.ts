import type { DocumentoLeido } from '../types';
import { apellidosEnTexto, nombreEnTexto, numeroEnTexto } from './patronesTexto';

const FECHA_NAC_ALT = /NAC[A-Z]*\s*[:-]?\s*(\d{2}[\s\-/.]\d{2}[\s\-/.]\d{4})/i;
const FECHA_NAC = /\b(\d{2}[\s\-/.]\d{2}[\s\-/.]\d{4})\b/;

/** Also a lone M or F: the sex is printed beside the name. */
const TRAS_NOMBRE = /\b(APELLIDOS?|SEXO|NAC|NACIONALIDAD|FECHA|VALID|ESP|[MF]\b)\b.*/i;

function nacimientoEnTexto(texto: string) {
  const fecha = (FECHA_NAC_ALT.exec(texto) ?? FECHA_NAC.exec(texto))?.[1];
  const [dia, mes, ano] = fecha?.split(/[\s\-/.]/) ?? [];
  return Number(ano) > 1900 && Number(ano) < 2100 ? `${ano}-${mes}-${dia}` : undefined;
}

/**
 * Reads the front of a DNI or NIE card from its recognised text; null without a document number. The number is
 * given as it was read, whatever its control letter.
 */
export function documentoEnTexto(reconocido: string): DocumentoLeido | null {
  const texto = reconocido.toUpperCase();
  const numero = numeroEnTexto(texto);
  if (!numero) return null;
  const [apellido1 = '', ...resto] = apellidosEnTexto(texto)
    .split(/\s+/)
    .filter((palabra) => palabra.length > 1);
  const [nombre = ''] = nombreEnTexto(texto, TRAS_NOMBRE).split(/\s+/);
  const fechaNacimiento = nacimientoEnTexto(texto);
  return {
    ...numero,
    nombre,
    apellido1,
    ...(resto.length > 0 && { apellido2: resto.join(' ') }),
    ...(fechaNacimiento && { fechaNacimiento }),
  };
}
