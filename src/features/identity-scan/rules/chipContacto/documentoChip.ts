/*
 * Turns a chip reading into the document the platform takes, and judges beforehand whether the
 * reading is complete and its photo small enough. Numbers are normalized in the same way as in the
 * comparison with the record, so both agree on what the number is. Photo sizes are worked out from
 * the length of the base64 text, without decoding it.
 */
import type { DocumentoLeido } from '../../types';
import { normalizarDni } from './comparacion';

export const MAX_BYTES_FOTO_CHIP = 2 * 1024 * 1024;
/**
 * Nine tenths of the maximum, rounded down to 1887436 bytes; photos are measured against this
 * lower mark.
 */
export const OBJETIVO_BYTES_FOTO_CHIP = Math.floor(MAX_BYTES_FOTO_CHIP * 0.9);

/** A chip reading as the platform applies it to a contact. */
export interface DocumentoChip {
  tipo: 'DNI' | 'NIE';
  numero: string;
  nombre: string;
  apellido1: string;
  apellido2: string | null;
  fecha_nacimiento: string | null;
  sexo: string | null;
  nacionalidad: string | null;
  domicilio: string | null;
  localidad: string | null;
  provincia: string | null;
  codigo_postal: string | null;
  fecha_caducidad: string | null;
  /**
   * Bare base64, without a data URL prefix.
   */
  foto_base64: string | null;
}

/** Whether a reading says enough to be applied. The control letter is not tested. */
export const chipCompleto = ({ numero, nombre, apellido1 }: DocumentoLeido): boolean =>
  /^[0-9XYZ][0-9]{7}[A-Z]$/.test(normalizarDni(numero)) && Boolean(nombre?.trim() && apellido1?.trim());

/** Base64 without the prefix of a data URL. */
export function base64Puro(texto: string): string {
  // Everything up to and including the marker is dropped; a text without it is taken to be bare
  // already.
  const marca = texto.indexOf('base64,');
  return marca < 0 ? texto : texto.slice(marca + 'base64,'.length);
}

/** The size of what a base64 text holds, without decoding it. */
export function bytesBase64(texto: string | null | undefined): number {
  // Line breaks and blanks carry no data and would inflate the count.
  const puro = base64Puro(texto ?? '').replace(/\s/g, '');
  const relleno = puro.endsWith('==') ? 2 : puro.endsWith('=') ? 1 : 0;
  // Four signs carry three bytes: "AAA=" gives 3 - 1 = 2. The lower bound keeps a text of padding
  // alone from going below zero.
  return Math.max(0, Math.floor((puro.length * 3) / 4) - relleno);
}

/**
 * A photo of exactly the target size still passes.
 */
export const fotoChipDemasiadoGrande = (base64: string): boolean =>
  bytesBase64(base64) > OBJETIVO_BYTES_FOTO_CHIP;

const dato = (texto: string | undefined) => texto?.trim() || null;

/**
 * Does not refuse an incomplete reading: a missing name or first surname becomes an empty text,
 * while the optional fields become null. chipCompleto is the test for that.
 */
export function documentoChipDesdeNfc(lectura: DocumentoLeido): DocumentoChip {
  const numero = normalizarDni(lectura.numero);
  return {
    tipo: /^[XYZ]/.test(numero) ? 'NIE' : 'DNI',
    numero,
    nombre: lectura.nombre?.trim() ?? '',
    apellido1: lectura.apellido1?.trim() ?? '',
    apellido2: dato(lectura.apellido2),
    fecha_nacimiento: dato(lectura.fechaNacimiento),
    sexo: dato(lectura.sexo),
    nacionalidad: dato(lectura.nacionalidad),
    domicilio: dato(lectura.direccion),
    localidad: dato(lectura.localidad),
    provincia: dato(lectura.provincia),
    codigo_postal: dato(lectura.codigoPostal),
    fecha_caducidad: dato(lectura.fechaCaducidad),
    foto_base64: lectura.fotoBase64 ? base64Puro(lectura.fotoBase64) : null,
  };
}
