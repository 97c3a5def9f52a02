/*
 * Turns a stored third party into an editable form, and the form back into the smallest correction
 * to send. formDeTercero fills the fields, validarCorreccion gives the first error, and
 * cuerpoCorreccion picks out what has changed. The last two compare cleaned values, so case or
 * punctuation in a tax id, or spaces in an IBAN, are not taken for an edit.
 */
import { contar, unir } from '@/shared/format/texto';

import type { CampoTercero, CuerpoCorreccion, ResultadoCorreccion, Tercero } from '../services/terceros';
import { esEmail } from './enlacesContacto';
import { formatearIban, ibanValido, normalizarIban } from './utilIban';

type Datos = Pick<Tercero, CampoTercero>;

/**
 * Text fields hold strings only: a stored null is shown as an empty one.
 */
export type FormCorreccion = Record<CampoTercero, string> & { actualizarDocumentos: boolean };

/**
 * "b-1234567.8" becomes "B12345678", and null becomes an empty string.
 */
const limpiarNif = (texto: string | null) => (texto ?? '').toUpperCase().replace(/[^A-Z0-9]/g, '');

export const formDeTercero = (tercero: Datos): FormCorreccion => ({
  nombre: tercero.nombre,
  nif: tercero.nif ?? '',
  email: tercero.email ?? '',
  telefono: tercero.telefono ?? '',
  direccion: tercero.direccion ?? '',
  iban: formatearIban(tercero.iban),
  actualizarDocumentos: true,
});

/** The text of the first rule that fails. */
export function validarCorreccion(form: FormCorreccion, patronNif: RegExp, tercero: Datos): string | null {
  // Compared and tested in its cleaned form, the same one that cuerpoCorreccion sends.
  const nif = limpiarNif(form.nif);
  const email = form.email.trim();
  // A foreign tax id fits no Spanish pattern: while it is left alone, it must not stand in the way.
  const otroNif = nif !== limpiarNif(tercero.nif);
  if (form.nombre.trim().length < 2) return 'Escribe el nombre (al menos dos letras).';
  // Uses test, so patronNif must not carry the global flag, or its lastIndex would make results
  // depend on earlier calls.
  if (otroNif && nif && !patronNif.test(nif)) return 'El NIF no tiene un formato válido.';
  if (otroNif && !nif) return 'El NIF no se puede dejar vacío.';
  if (email && !esEmail(email)) return 'El email no tiene un formato válido.';
  // An empty IBAN is allowed, since it removes the account. Normalizing first makes a field of
  // spaces or hyphens count as empty too.
  if (normalizarIban(form.iban) && !ibanValido(form.iban))
    return 'El IBAN no es correcto: revisa los números.';
  return null;
}

/** What has changed, and null when nothing has. */
export function cuerpoCorreccion(form: FormCorreccion, tercero: Datos): CuerpoCorreccion | null {
  // Each row holds the field, its value now and its value before. An emptied tax id falls back to
  // the stored one, so it never counts as a change; the other fields can be emptied.
  const campos: [CampoTercero, string, string | null][] = [
    ['nombre', form.nombre.trim().replace(/\s+/g, ' '), tercero.nombre],
    ['nif', limpiarNif(form.nif) || limpiarNif(tercero.nif), limpiarNif(tercero.nif)],
    ['email', form.email.trim(), tercero.email],
    ['telefono', form.telefono.trim(), tercero.telefono],
    ['direccion', form.direccion.trim(), tercero.direccion],
    ['iban', normalizarIban(form.iban), normalizarIban(tercero.iban)],
  ];
  // Null and an empty string count as equal, so a detail that was missing and is still blank is
  // not sent.
  const cambios = campos.filter(([, ahora, antes]) => ahora !== (antes ?? ''));
  if (cambios.length === 0) return null;
  return {
    actualizar_documentos: form.actualizarDocumentos,
    ...Object.fromEntries(cambios.map(([campo, ahora]) => [campo, ahora])),
  };
}

export const textoCorreccion = ({
  documentos_actualizados: actualizados,
  documentos_saltados: saltados,
}: Omit<ResultadoCorreccion, 'nombre'>) =>
  unir(
    'Datos corregidos',
    actualizados > 0 && contar(actualizados, 'factura actualizada', 'facturas actualizadas'),
    saltados > 0 && `${saltados} en periodo cerrado sin tocar`,
  );
