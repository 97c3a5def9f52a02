/*
 * Checks what a search text fills into a new contact's form, and which kind a document number is
 * filed under.
 */
import { prefillDesdeBusqueda } from './prefillDesdeBusqueda';
import { tipoDocumento } from './tipoDocumento';

// '34612345678' loses its leading 34 and leaves nine digits, a phone; '61234' fits no pattern, and
// its digits keep it from being a name.
test.each([
  ['  ', {}],
  ['612 34 56 78', { telefono: '612345678' }],
  ['+34 612-345-678', { telefono: '612345678' }],
  ['34612345678', { telefono: '612345678' }],
  ['34.567.890-a', { dni_nie: '34567890A', tipo_documento: 'DNI' }],
  ['x 1234567 l', { dni_nie: 'X1234567L', tipo_documento: 'NIE' }],
  ['4821 KLM', {}],
  ['CA-1234-AB', {}],
  ['61234', {}],
  [' maría peña ', { nombre_completo: 'MARÍA PEÑA' }],
])('the search text "%s" prefills %j', (q, datos) => expect(prefillDesdeBusqueda(q)).toEqual(datos));

// 'XDA123456' starts like a NIE, so only the stated kind makes it a passport.
test.each([
  ['12345678Z', 'NIE', 'DNI'],
  [' x1234567L', 'DNI', 'NIE'],
  ['XDA123456', 'PASAPORTE', 'Pasaporte'],
  ['12345678Z', 'Pasaporte', 'Pasaporte'],
  [null, null, 'DNI'],
])('the number "%s" given as %s is a %s', (numero, tipo, esperado) =>
  expect(tipoDocumento(numero, tipo)).toBe(esperado),
);
