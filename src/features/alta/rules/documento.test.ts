/*
 * Checks how loosely typed document data becomes what is sent: whether a number is complete, how
 * dates turn into ISO days, what both bodies hold and which refusal a bad number earns. `LLENO` is
 * the shared form, with stray blanks and mixed notation, that the later cases use whole or with a
 * few fields changed.
 */
import type { DocumentoLeido } from '@/features/identity-scan';

import {
  datosFichaDesdeDocumento,
  documentoCompleto,
  errorDeNumero,
  fechaIso,
  personaDesdeDocumento,
} from './documento';

// A passport needs only 5 to 15 letters or digits, so 12345678A passes as one but fails as a DNI,
// whose letter would be Z. The stated kind does not bind a NIE: X1234567L passes under "DNI".
it.each([
  ['1234 5678-z', 'DNI', true],
  ['12345678A', 'DNI', false],
  ['12345678', 'DNI', false],
  ['X1234567L', 'DNI', true],
  ['X1234567A', 'NIE', false],
  ['AB1234567', 'DNI', false],
  ['12345678A', 'PASAPORTE', true],
  ['ab123', 'Pasaporte', true],
  ['AB12', 'PASAPORTE', false],
  ['A'.repeat(16), 'PASAPORTE', false],
])('"%s" as a %s is complete: %s', (numero, tipo, completo) => {
  expect(documentoCompleto(numero, tipo)).toBe(completo);
});

// Day comes before month and single digits are padded. A two-digit year gives null, not a guessed
// century.
it.each([
  [' 2005-04-17 ', '2005-04-17'],
  ['7/4/2005', '2005-04-07'],
  ['17.04.2005', '2005-04-17'],
  ['17/04/05', null],
  [undefined, null],
])('reads the day "%s"', (texto, dia) => {
  expect(fechaIso(texto)).toBe(dia);
});

const LLENO: DocumentoLeido = {
  tipo: 'DNI',
  numero: ' x-1234567 l',
  nombre: ' ANA ',
  apellido1: 'RUIZ ',
  apellido2: ' ',
  fechaNacimiento: '7/4/2005',
  sexo: 'F',
  nacionalidad: ' ROU',
  direccion: ' CALLE SOL 3 ',
  localidad: '',
  codigoPostal: '11 002',
};

it('builds both bodies from a form', () => {
  expect(
    personaDesdeDocumento(LLENO, { telefono: '600 11 22 33', email: ' Ana@Correo.test ' }, 'foto'),
  ).toEqual({
    nombre: 'ANA',
    apellido1: 'RUIZ',
    apellido2: null,
    dni_nie: 'X1234567L',
    tipo_documento: 'NIE',
    fecha_nacimiento: '2005-04-07',
    telefono: '600112233',
    email: 'ana@correo.test',
    origen: 'foto',
  });
  // Strict equality also fails on keys that hold undefined, so the blank town and the missing
  // province must be left out altogether.
  expect(datosFichaDesdeDocumento(LLENO)).toStrictEqual({
    domicilio: 'CALLE SOL 3',
    codigo_postal: '11002',
    sexo: 'F',
    nacionalidad: 'ROU',
    fecha_nacimiento: '2005-04-07',
  });
});

// "nadie" stands for a form that yields no person, while null means a person whose number is
// accepted. In the fourth row the number 1234 outweighs the stated NIE, and the DNI text is given.
it.each<[Partial<DocumentoLeido>, string | null | 'nadie']>([
  [{ numero: undefined }, 'nadie'],
  [{ nombre: ' ' }, 'nadie'],
  [{ numero: 'X1234567A' }, 'El NIE no es válido: letra, 7 cifras y letra.'],
  [{ tipo: 'NIE', numero: '1234' }, 'El DNI no es válido: 8 cifras y la letra.'],
  [{ tipo: 'PASAPORTE', numero: 'X1' }, null],
])('judges a form with %j', (cambio, juicio) => {
  const persona = personaDesdeDocumento({ ...LLENO, ...cambio }, {}, 'manual');
  expect(persona ? errorDeNumero(persona) : 'nadie').toBe(juicio);
});
