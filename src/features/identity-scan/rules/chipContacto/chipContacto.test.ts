/*
 * Covers the way of a chip reading into a contact record: comparing it with the record, judging
 * whether it is complete, writing it for the platform and explaining a refusal. LECTURA and FICHA
 * describe the same person in different spellings, and each case changes only the fields it is
 * about.
 */
import { ApiError } from '@/shared/api/ApiError';

import type { DocumentoLeido } from '../../types';
import { diffChipFicha, dniDeOtraPersona, normalizarTexto } from './comparacion';
import { bytesBase64, chipCompleto, documentoChipDesdeNfc } from './documentoChip';
import { clasificarErrorChip, MENSAJE_DNI_EN_OTRA_FICHA, MENSAJE_DNI_OTRA_PERSONA } from './mensajes';

const LECTURA: DocumentoLeido = {
  tipo: 'DNI',
  numero: '12345678Z',
  nombre: 'ELENA ROSA',
  apellido1: 'MARTIN',
  apellido2: 'SANZ',
  fechaNacimiento: '1990-05-12',
  sexo: 'M',
  nacionalidad: 'ESP',
  direccion: 'C/ MAYOR 1',
};
/**
 * Differs from the reading in accents, capitals, blanks, the hyphen, a time after the date and a
 * word for the sex. The postal code is missing from the reading, so it must not count as a change.
 */
const FICHA = {
  dni_nie: '12345678-z',
  nombre_completo: 'Elena Rosa  Martín Sanz ',
  fecha_nacimiento: '1990-05-12T00:00:00',
  sexo: 'Masculino',
  nacionalidad: 'esp',
  domicilio: 'c/ mayor 1',
  codigo_postal: '28001',
};

it('sees no change in what is only written differently', () => {
  expect(diffChipFicha(FICHA, LECTURA)).toEqual([]);
  expect(normalizarTexto('ESPAÑOLA')).toBe(normalizarTexto(' espanola'));
});

it('lists what a reading would change, in words', () => {
  // Name and nationality stay equal and so are left out of the list. A blank address counts as
  // nothing said, and "H" is shown as it stands because only M and F have words.
  const ficha = {
    ...FICHA,
    dni_nie: null,
    fecha_nacimiento: '1989-01-02',
    sexo: ' H',
    domicilio: ' ',
    foto_path: '/f',
  };
  const cambios = diffChipFicha(ficha, { ...LECTURA, fotoBase64: 'AAAA' });
  expect(cambios.map(({ etiqueta, antes, despues }) => [etiqueta, antes, despues])).toEqual([
    ['Documento', null, '12345678Z'],
    ['F. nacimiento', '02/01/1989', '12/05/1990'],
    ['Sexo', 'H', 'Masculino'],
    ['Domicilio', null, 'C/ MAYOR 1'],
    ['Foto', 'Foto actual', 'Foto del chip'],
  ]);
});

// An empty record belongs to nobody yet, and separators or small letters do not make another
// person.
it.each([
  ['', '12345678Z', false],
  ['12345678Z', '12 345 678-z', false],
  ['12345678Z', '87654321X', true],
])('tells whether %s and %s are two people', (ficha, chip, otra) => {
  expect(dniDeOtraPersona(ficha, chip)).toBe(otra);
});

// Nine digits lack the final letter, and a blank surname counts as missing.
it.each([
  [{}, true],
  [{ numero: '123456789' }, false],
  [{ apellido1: ' ' }, false],
])('knows whether a reading with %j can be applied', (cambio, completo) => {
  expect(chipCompleto({ ...LECTURA, ...cambio })).toBe(completo);
});

// The number is normalized before its first letter decides the type, so a small x still gives NIE.
// Blank or missing optional fields become null.
it('writes the document as the platform takes it', () => {
  const lectura = {
    ...LECTURA,
    numero: 'x1234567-l',
    apellido2: ' ',
    fotoBase64: 'data:image/jpeg;base64,AAAA',
  };
  expect(documentoChipDesdeNfc(lectura)).toMatchObject({
    tipo: 'NIE',
    numero: 'X1234567L',
    apellido2: null,
    domicilio: 'C/ MAYOR 1',
    localidad: null,
    foto_base64: 'AAAA',
  });
});

// Eight signs hold at most 8 * 3 / 4 = 6 bytes; each padding sign takes one away, leaving 4 or 5.
it.each([
  ['AAAAAA==', 4],
  ['data:image/jpeg;base64,AAAAAAA=', 5],
  ['', 0],
])('measures %s without decoding it', (texto, bytes) => expect(bytesBase64(texto)).toBe(bytes));

// A 409 without a known code falls back to the message about another person. An error with no
// answer at all may be retried, just like a 500.
it.each([
  [409, { error: 'dni_en_otra_ficha' }, 'conflicto', MENSAJE_DNI_EN_OTRA_FICHA],
  [409, {}, 'conflicto', MENSAJE_DNI_OTRA_PERSONA],
  [404, {}, 'final', 'No se encuentra el contacto. No se ha guardado nada.'],
  [413, {}, 'final', 'La foto del chip es demasiado grande. No se ha guardado nada.'],
  [422, { error: 'faltan_datos' }, 'final', 'faltan_datos. No se ha guardado nada.'],
  [400, null, 'final', 'Datos no válidos. No se ha guardado nada.'],
  [500, {}, 'reintentar', 'No se ha podido guardar. Revisa la conexión y reintenta.'],
  [null, null, 'reintentar', 'No se ha podido guardar. Revisa la conexión y reintenta.'],
])('explains an answer %s with %j', (status, body, tipo, mensaje) => {
  const answer = status === null ? null : { status, headers: {}, body };
  expect(clasificarErrorChip(new ApiError('x', answer))).toEqual({ tipo, mensaje });
});
