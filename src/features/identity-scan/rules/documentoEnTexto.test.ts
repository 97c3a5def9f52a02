/*
 * Checks that the recognised text of a card's front becomes a record: whole cards first, then
 * short texts that each try one rule for surnames or birth date, and last a text without a number.
 */
import { documentoEnTexto } from './documentoEnTexto';
import { DNI_ANTIGUO_ANVERSO, DNI_ANVERSO, TIE_ANVERSO } from './textosDeTarjetas';

it.each([
  [
    'DNI',
    DNI_ANVERSO,
    {
      tipo: 'DNI',
      numero: '99999999R',
      nombre: 'CARMEN',
      apellido1: 'ESPAÑOLA',
      fechaNacimiento: '1980-01-01',
    },
  ],
  [
    'DNI of the former series',
    DNI_ANTIGUO_ANVERSO,
    {
      tipo: 'DNI',
      numero: '12345678Z',
      nombre: 'RAMÓN',
      apellido1: 'IBÁÑEZ',
      fechaNacimiento: '1969-07-14',
    },
  ],
  [
    'foreigner card, with a number in the form of a DNI before its NIE',
    TIE_ANVERSO,
    {
      tipo: 'NIE',
      numero: 'X1234567L',
      nombre: 'PABLO',
      apellido1: 'DE',
      apellido2: 'LA FUENTE',
      fechaNacimiento: '1992-11-30',
    },
  ],
])('reads the front of a card: %s', (_, texto, expected) => {
  expect(documentoEnTexto(texto)).toEqual(expected);
});

// Both year bounds are exclusive, so 1900 and 2100 themselves leave the birth date out altogether.
it.each([
  [
    'drops a one-letter word between surnames',
    'APELLIDOS PUIG I SOLER\n',
    { apellido1: 'PUIG', apellido2: 'SOLER' },
  ],
  ['takes the first date without a birth label', 'VALIDEZ 01.02.2030', { fechaNacimiento: '2030-02-01' }],
  ['refuses the year 1900', 'NAC. 01 01 1900', {}],
  ['refuses the year 2100', 'NACIMIENTO 01-01-2100', {}],
])('%s', (_, texto, expected) => {
  // These texts share one number line, because without a number the reader returns null before it
  // looks at names or dates. The lower-case a also shows that the text is upper-cased first and
  // that a wrong control letter is kept.
  const vacio = { tipo: 'DNI', numero: '12345678A', nombre: '', apellido1: '' };
  expect(documentoEnTexto(`${texto}\n12345678 a`)).toEqual({ ...vacio, ...expected });
});

it('gives nothing without a number', () => {
  expect(documentoEnTexto('APELLIDOS\nMARÍN\nNOMBRE\nLUCÍA\n01/01/1990')).toBeNull();
});
