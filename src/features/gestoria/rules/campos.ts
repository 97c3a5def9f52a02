/*
 * Converts the vehicle's data between stored values and the texts of a form, and fills empty
 * fields from a document reading. The parsers expect text that the matching validator has
 * accepted; they do not repeat its checks on length or format.
 */
import { juntar } from '@/shared/format/texto';

import type { DatosVehiculo } from '../types';

const sinSeparadores = (texto: string) => texto.replace(/[.\s]/g, '');

/**
 * The empty text is caught first because Number('') is 0. The text '0' is truthy and does give 0.
 */
const numeroDe = (texto: string) => (texto && Number.isFinite(Number(texto)) ? Number(texto) : undefined);

export const kilometrosValidos = (texto: string) => !texto.trim() || /^\d{1,7}$/.test(sinSeparadores(texto));

/**
 * One to seven digits with up to two decimals, or nothing. Grouped thousands are refused: "3.500"
 * has three digits after the dot.
 */
export const precioValido = (texto: string) => /^(\d{1,7}([.,]\d{1,2})?)?$/.test(texto.trim());

/**
 * "120.000" loses its dot and gives 120000.
 */
export const parseKilometros = (texto: string) => numeroDe(sinSeparadores(texto));

export const parsePrecio = (texto: string) => numeroDe(texto.trim().replace(',', '.'));

/** Blanks count among the 9 to 15 characters. Only the empty text stands for no phone. */
export const telefonoValido = (texto: string) => texto === '' || /^\+?[\d ]{9,15}$/.test(texto.trim());

/** The vehicle's fields, as they are typed. */
export type CamposVehiculo = Record<keyof DatosVehiculo, string>;

/**
 * `??` keeps a stored 0 as '0', and a price of 12.5 is shown as '12,5'.
 */
export const camposDe = (datos: DatosVehiculo): CamposVehiculo => ({
  matricula: datos.matricula ?? '',
  marca: datos.marca ?? '',
  bastidor: datos.bastidor ?? '',
  kilometros: String(datos.kilometros ?? ''),
  precio: String(datos.precio ?? '').replace('.', ','),
});

const enMayusculas = (texto: string) => texto.trim().toUpperCase() || undefined;

export const vehiculoDe = (campos: CamposVehiculo): DatosVehiculo => ({
  matricula: enMayusculas(campos.matricula),
  marca: enMayusculas(campos.marca),
  bastidor: enMayusculas(campos.bastidor),
  kilometros: parseKilometros(campos.kilometros),
  precio: parsePrecio(campos.precio),
});

type Leido = Record<'marca' | 'modelo' | 'bastidor' | 'matricula', string | null>;

/** What the papers say goes only into the fields that are still empty. */
export const rellenar = (campos: CamposVehiculo, leido: Leido): CamposVehiculo => ({
  ...campos,
  matricula: campos.matricula || (leido.matricula ?? '').toUpperCase(),
  marca: campos.marca || juntar(' ', leido.marca, leido.modelo).toUpperCase(),
  bastidor: campos.bastidor || (leido.bastidor ?? '').toUpperCase(),
});

export function avisoDeLectura(leido: Leido & { es_documento: boolean }) {
  if (!leido.es_documento) return 'No se ha reconocido el permiso de circulación: rellénalo a mano.';
  // A document that was recognised but held nothing readable gives null, so no notice is due.
  const hayAlgo = leido.marca || leido.modelo || leido.bastidor || leido.matricula;
  return hayAlgo ? 'Rellenado con el permiso de circulación. Revísalo.' : null;
}
