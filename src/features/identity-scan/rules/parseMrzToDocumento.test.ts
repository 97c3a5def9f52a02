/*
 * Checks the reading of a card's machine-readable zone, given as one string without line breaks: a
 * whole card, a specimen, cards with one line changed, and a text that is too short.
 */
import { parseMrzToDocumento } from './parseMrzToDocumento';

const LINEAS = [
  'IDESPABC123456712345678Z<<<<<<',
  '9002153F2908152ESP<<<<<<<<<<<4',
  'MARTIN<SANZ<<ELENA<ROSA<<<<<<<',
];
/**
 * The parser cuts the string every 30 characters, so the new line is padded with fillers; a
 * shorter one would shift the lines after it.
 */
const con = (linea: number, texto: string) =>
  parseMrzToDocumento(LINEAS.with(linea, texto.padEnd(30, '<')).join(''));

it('reads the three lines of a card', () => {
  expect(parseMrzToDocumento(LINEAS.join(''))).toEqual({
    tipo: 'DNI',
    numero: '12345678Z',
    fechaNacimiento: '1990-02-15',
    sexo: 'F',
    fechaCaducidad: '2029-08-15',
    nacionalidad: 'ESP',
    apellido1: 'MARTIN',
    apellido2: 'SANZ',
    nombre: 'ELENA ROSA',
  });
});

it('reads the specimen of ICAO Doc 9303 part 5, which has no Spanish number', () => {
  expect(
    parseMrzToDocumento(
      'I<UTOD231458907<<<<<<<<<<<<<<<7408122F1204159UTO<<<<<<<<<<<6ERIKSSON<<ANNA<MARIA<<<<<<<<<<',
    ),
  ).toEqual({
    tipo: 'DNI',
    numero: '',
    fechaNacimiento: '1974-08-12',
    sexo: 'F',
    fechaCaducidad: '2012-04-15',
    nacionalidad: 'UTO',
    apellido1: 'ERIKSSON',
    nombre: 'ANNA MARIA',
  });
});

// Birth years up to 30 fall in this century and later ones in the last, while expiry is always
// 20xx: 31 is 1931 as a birth year but 2031 as an expiry. Of two overlapping NIE forms the last
// one wins. Without a double filler between surnames and given names, neither is read.
it.each([
  [0, 'IDESPABC1234567X1234567L', { tipo: 'NIE', numero: 'X1234567L' }],
  [0, 'IDESPABZ1234567X1234567L', { tipo: 'NIE', numero: 'X1234567L' }],
  [
    1,
    '3002153M3108152D<<',
    { fechaNacimiento: '2030-02-15', fechaCaducidad: '2031-08-15', nacionalidad: 'D' },
  ],
  [1, '3102153<3108152ESP', { fechaNacimiento: '1931-02-15', sexo: undefined }],
  [1, '90<<<<3F2908152ESP', { fechaNacimiento: undefined }],
  [2, 'DE<LA<FUENTE<<PABLO', { apellido1: 'DE', apellido2: 'LA FUENTE', nombre: 'PABLO' }],
  [2, 'MARTIN<SANZ', { apellido1: '', nombre: '' }],
])('in line %i reads %s', (linea, texto, expected) => {
  expect(con(linea, texto)).toMatchObject(expected);
});

it('gives an empty record for fewer than three lines', () => {
  // The third slice is empty, and the parser returns before it reads the first line, so even the
  // number there is not given.
  expect(parseMrzToDocumento(LINEAS.slice(0, 2).join(''))).toEqual({
    tipo: 'DNI',
    numero: '',
    nombre: '',
    apellido1: '',
  });
});
