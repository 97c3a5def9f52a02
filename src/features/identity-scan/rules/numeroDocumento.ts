import type { TipoDocumento } from '../types';

export const DNI_REGEX = /^\d{8}[A-Z]$/;
export const NIE_REGEX = /^[XYZ]\d{7}[A-Z]$/;

/** The control letter of a DNI is the one at its number modulo 23. */
const LETRAS = 'TRWAGMYFPDXBNJZSQVHLCKE';

interface ValidacionDocumento {
  valid: boolean;
  tipo: TipoDocumento;
  error?: string;
}

export const normalizeDocumento = (numero: string) => numero.toUpperCase().replace(/[\s-]/g, '');

export function detectDocumentoTipo(numero: string): TipoDocumento {
  const compacto = numero.toUpperCase().replace(/\s/g, '');
  if (DNI_REGEX.test(compacto)) return 'DNI';
  return NIE_REGEX.test(compacto) ? 'NIE' : 'PASAPORTE';
}

export const validateDniLetter = (dni: string) =>
  dni.charAt(8).toUpperCase() === LETRAS[Number(dni.slice(0, 8)) % 23];

/** An NIE counts as a DNI whose first digit is the place of its letter among X, Y and Z. */
export function validateNie(nie: string) {
  const digito = ['X', 'Y', 'Z'].indexOf(nie.charAt(0).toUpperCase());
  return digito >= 0 && validateDniLetter(digito + nie.slice(1));
}

/** A DNI or NIE that lacks only its control letter gets it. Anything else comes back as it is. */
export function completarLetra(numero: string | undefined): string {
  const compacto = normalizeDocumento(numero ?? '');
  if (!/^[\dXYZ]\d{7}$/.test(compacto)) return numero ?? '';
  const cifras = compacto.replace(/[XYZ]/, (letra) => String('XYZ'.indexOf(letra)));
  return compacto + LETRAS.charAt(Number(cifras) % 23);
}

/** Whatever is neither a DNI nor an NIE is a passport, and any passport number is valid. */
export function validateDocumento(texto: string): ValidacionDocumento {
  const numero = normalizeDocumento(texto);
  const tipo = detectDocumentoTipo(numero);
  if (tipo === 'DNI' && !validateDniLetter(numero))
    return { valid: false, tipo, error: 'Letra del DNI incorrecta' };
  if (tipo === 'NIE' && !validateNie(numero))
    return { valid: false, tipo, error: 'Letra del NIE incorrecta' };
  return { valid: true, tipo };
}
