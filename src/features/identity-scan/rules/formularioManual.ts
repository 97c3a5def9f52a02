import type { DocumentoLeido } from '../types';
import { normalizeDocumento, validateDocumento } from './numeroDocumento';

export type CamposManuales = Record<'numero' | 'nombre' | 'apellido1' | 'apellido2', string>;
export type ErroresManuales = Partial<Record<keyof CamposManuales, string>>;

/** What is wrong with a typed document, all fields at once; nothing when it can be handed on. */
export function erroresDe({ numero, nombre, apellido1 }: CamposManuales): ErroresManuales {
  const errores: ErroresManuales = {};
  const { valid, error } = validateDocumento(numero);
  if (!normalizeDocumento(numero)) errores.numero = 'Número de documento requerido';
  else if (!valid) errores.numero = error ?? 'Documento inválido';
  if (!nombre.trim()) errores.nombre = 'Nombre requerido';
  if (!apellido1.trim()) errores.apellido1 = 'Primer apellido requerido';
  return errores;
}

/** The record of a typed document. Its type is what the number says, whatever was marked. */
export function documentoTecleado(campos: CamposManuales): DocumentoLeido {
  const apellido2 = campos.apellido2.trim();
  return {
    tipo: validateDocumento(campos.numero).tipo,
    numero: campos.numero.toUpperCase().trim(),
    nombre: campos.nombre.trim(),
    apellido1: campos.apellido1.trim(),
    ...(apellido2 && { apellido2 }),
  };
}
