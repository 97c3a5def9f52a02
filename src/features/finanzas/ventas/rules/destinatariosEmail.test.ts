/*
 * Tables of cases for the address rules: what passes as one address, how typed text joins the
 * list, what is sent while text is still in the field, and how the attachment is named.
 */
import {
  anadirDestinatarios,
  destinatariosAlEnviar,
  esEmailValido,
  nombreAdjunto,
} from './destinatariosEmail';

test.each([
  [' ana@faro.es ', true],
  ['ana@faro.co.u', true],
  [`${'a'.repeat(246)}@faro.es`, true],
  [`${'a'.repeat(247)}@faro.es`, false],
  ['ana@faro.e', false],
  ['ana@faro', false],
  ['ana ruiz@faro.es', false],
  ['ana@faro.es,luis@faro.es', false],
  ['', false],
])('"%s" is an address: %s', (texto, valido) => expect(esEmailValido(texto)).toBe(valido));

const ANA = 'Ana@Faro.es';

test.each([
  ['Luis@faro.es; eva@faro.es', [ANA, 'luis@faro.es', 'eva@faro.es'], []],
  ['luis@faro.es,Eva  LUIS@faro.es eva', [ANA, 'luis@faro.es'], ['eva']],
  ['ANA@faro.es', [ANA], []],
  [' ;, ', [ANA], []],
])('adding "%s"', (texto, lista, rechazados) =>
  expect(anadirDestinatarios(Object.freeze([ANA]), texto)).toEqual({ lista, rechazados }),
);

test.each([
  [' ', [ANA]],
  [' Luis@faro.es ', [ANA, 'luis@faro.es']],
  ['luis@faro', null],
  ['luis@faro.es, eva@faro.es', null],
  ['eva,luis@faro.es', null],
])('sending with "%s" in the field', (campo, lista) =>
  expect(destinatariosAlEnviar([ANA], campo)).toEqual(lista),
);

test.each([
  ['F 2026/ 7-b', 'factura-F-2026-7-b.pdf'],
  [null, 'factura.pdf'],
])('the attachment of %s', (numero, nombre) => expect(nombreAdjunto(numero)).toBe(nombre));
