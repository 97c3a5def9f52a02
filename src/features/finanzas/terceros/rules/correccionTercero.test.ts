/*
 * Checks the rules behind the correction form: the first message shown, the body sent and the text
 * of the result. Each case starts from a stored third party, turns it into a form with
 * formDeTercero and lays the typed fields over it, so a row lists only what differs.
 */
import { RE_NIF } from '@/features/finanzas/base';

import { cuerpoCorreccion, formDeTercero, textoCorreccion, validarCorreccion } from './correccionTercero';

/**
 * The IBAN is stored with uneven spaces on purpose, to show that grouping alone does not count as
 * a change.
 */
const ARGA = {
  nombre: 'Talleres Arga',
  nif: 'B12345678',
  email: 'a@b.es',
  telefono: null,
  direccion: 'Sol 3',
  iban: 'ES91 21000418450200051332',
};

// Several rows break two rules at once, which pins the order of the checks. The German ids show
// that a foreign one passes while only its case or spacing differs, and fails once a digit does.
it.each([
  [{}, { nombre: ' a ', email: 'x' }, 'Escribe el nombre (al menos dos letras).'],
  [{}, { nif: 'B123', email: 'x' }, 'El NIF no tiene un formato válido.'],
  [{}, { nif: ' - ' }, 'El NIF no se puede dejar vacío.'],
  [{}, { email: 'a@b', iban: 'x' }, 'El email no tiene un formato válido.'],
  [{}, { iban: 'ES00 0000 0000 0000 0000 0000' }, 'El IBAN no es correcto: revisa los números.'],
  [{ nif: null }, { email: ' ', iban: ' ' }, null],
  [{ nif: 'DE 811907980' }, { nif: 'de811907980' }, null],
  [{ nif: 'DE811907980' }, { nif: 'DE811907981' }, 'El NIF no tiene un formato válido.'],
])('stored %j, typed %j: %s', (guardado, escrito, fallo) => {
  const tercero = { ...ARGA, ...guardado };
  expect(validarCorreccion({ ...formDeTercero(tercero), ...escrito }, RE_NIF, tercero)).toBe(fallo);
});

// The tick box alone sends nothing. Emptied fields are sent as empty strings, not left out.
it.each([
  [{ actualizarDocumentos: false }, null],
  [{ nombre: ' Talleres  Arga ', nif: 'b-1234567.8', iban: 'es91-2100-0418-4502-0005-1332' }, null],
  [
    { nombre: 'Arga  Motor', nif: 'b7654321-0' },
    { nombre: 'Arga Motor', nif: 'B76543210' },
  ],
  [
    { email: ' ', direccion: '', iban: '', telefono: ' 948 ' },
    { email: '', direccion: '', iban: '', telefono: '948' },
  ],
])('typed %j sends %j', (escrito, cambios) => {
  // A null expectation stays null; otherwise the flag, which the form sets to true, is added to
  // the expected changes.
  expect(cuerpoCorreccion({ ...formDeTercero(ARGA), ...escrito }, ARGA)).toEqual(
    cambios && { actualizar_documentos: true, ...cambios },
  );
});

// Covers zero, which adds no part to the text, and the singular and plural of the invoices.
it.each([
  [0, 0, 'Datos corregidos'],
  [1, 0, 'Datos corregidos · 1 factura actualizada'],
  [3, 1, 'Datos corregidos · 3 facturas actualizadas · 1 en periodo cerrado sin tocar'],
])('%s updated and %s left: %s', (documentos_actualizados, documentos_saltados, texto) => {
  expect(textoCorreccion({ documentos_actualizados, documentos_saltados })).toBe(texto);
});
