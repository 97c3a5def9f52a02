/*
 * Checks the IBAN helpers and the links built from contact details. The tables pair typical input
 * with input just beyond a limit, such as a wrong check digit or a phone number that is too short.
 */
import { enlacesContacto } from './enlacesContacto';
import { formatearIban, ibanValido } from './utilIban';

// The Spanish account ending in 1323 swaps two digits of the valid one, which the remainder
// catches. Malta is not in the table of lengths, so its row passes on shape and check digits
// alone.
it.each([
  ['ES91 2100 0418 4502 0005 1332', true],
  ['es91-2100-0418-4502-0005-1332', true],
  ['DE89 3704 0044 0532 0130 00', true],
  ['GB82 WEST 1234 5698 7654 32', true],
  ['FR14 2004 1010 0505 0001 3M02 606', true],
  ['NO93 8601 1117 947', true],
  ['MT84 MALT 0110 0001 2345 MTLC AST0 01S', true],
  ['ES91 2100 0418 4502 0005 1323', false],
  ['ES00 0000 0000 0000 0000 0000', false],
  // Its check digits hold, but not Spain's length.
  ['ES82000000000000000000000', false],
  ['XX900000000000', false],
  [null, false],
])('the IBAN %s is valid: %s', (iban, valido) => {
  expect(ibanValido(iban)).toBe(valido);
});

// The last group may be short and has no space after it: "ABCDE" gives "ABCD E".
it.each([
  ['es82-0000 0000', 'ES82 0000 0000'],
  ['ABCDE', 'ABCD E'],
  [null, ''],
])('%s is shown as "%s"', (iban, grupos) => {
  expect(formatearIban(iban)).toBe(grupos);
});

// Five digits make no phone link and six do. In the address with a query, the percent sign is
// escaped as well, so "%40" becomes "%2540" and is not read as "@".
it.each([
  [{ telefono: '(+34) 000-000' }, 'android', ['tel:+34000000']],
  [{ telefono: '+12345', email: 'a@b', direccion: ' ' }, 'android', []],
  [{ email: 'a b@c.es' }, 'android', []],
  [{ email: ' ana+f@b.es ' }, 'android', ['mailto:ana+f@b.es']],
  [{ email: 'a@b.es?bcc=x%40y.es&z#' }, 'android', ['mailto:a@b.es%3Fbcc=x%2540y.es%26z%23']],
  [{ direccion: ' Calle Sol 3, bajo ' }, 'android', ['geo:0,0?q=Calle%20Sol%203%2C%20bajo']],
  [{ direccion: 'Peña', telefono: '612345' }, 'ios', ['tel:612345', 'maps://?q=Pe%C3%B1a']],
])('%j on %s links to %j', (datos, plataforma, hrefs) => {
  // Details a row does not name are null, so the expected list is complete and its order counts.
  const enlaces = enlacesContacto({ telefono: null, email: null, direccion: null, ...datos }, plataforma);
  expect(enlaces.map(({ href }) => href)).toEqual(hrefs);
});
