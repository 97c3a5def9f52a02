/*
 * Checks how typed values and chip readings combine in a draft, which contact a save would update,
 * and what body is sent. The drafts below build on one another and are shared by the cases, which
 * works because each step returns a new draft and leaves the one before as it was.
 */
import {
  type Borrador,
  borradorDesde,
  conLectura,
  cuerpoDe,
  destinoDe,
  type ValoresContacto,
} from './formulario';

const LUCIA = {
  id_contacto: 501,
  nombre_completo: 'LUCÍA MARÍN',
  telefono: '612345678',
  email: 'l@correo.test',
};
/**
 * Stands for typing: it changes values but leaves the found contact, so the two can come to
 * disagree.
 */
const escrito = (borrador: Borrador, cambio: Partial<ValoresContacto>) => ({
  ...borrador,
  valores: { ...borrador.valores, ...cambio },
});
const TECLEADO = escrito(borradorDesde({ telefono: '600000001' }), {
  nombre_completo: 'LUCI',
  notas: 'Tardes',
});
/**
 * The reading's own spelling of the name gives way to the registered one, with its accents.
 */
const HALLADA = conLectura(TECLEADO, { nombre: 'LUCIA MARIN', documento: '12345678Z', contacto: LUCIA });
const PABLO = { nombre: 'PABLO', documento: 'X1234567L' };

// Each case gives a draft, the values it must hold and the id to update. A phone or e-mail is
// cleared only while it still equals that of the earlier contact: '699' differs from '612345678'
// and stays, while the untouched e-mail goes.
test.each<[string, Borrador, Partial<ValoresContacto>, number | null]>([
  [
    'a reading keeps what it does not bring, and the kind follows its number',
    conLectura(TECLEADO, { nombre: '', documento: 'X1234567L' }),
    { nombre_completo: 'LUCI', tipo_documento: 'NIE', telefono: '600000001', notas: 'Tardes' },
    null,
  ],
  [
    'a known chip brings its contact',
    HALLADA,
    { nombre_completo: 'LUCÍA MARÍN', telefono: '612345678', email: 'l@correo.test', notas: 'Tardes' },
    501,
  ],
  [
    'a contact without a phone leaves the typed one',
    conLectura(TECLEADO, { ...PABLO, contacto: { ...LUCIA, telefono: null } }),
    { telefono: '600000001' },
    501,
  ],
  ['another number typed is another person', escrito(HALLADA, { dni_nie: '12345678A' }), {}, null],
  ['the same number written otherwise is not', escrito(HALLADA, { dni_nie: '12345678-z' }), {}, 501],
  ['nor is a photo of the same card', conLectura(HALLADA, { nombre: '', documento: '12345678Z' }), {}, 501],
  [
    'another card takes the phone and e-mail of the first away',
    conLectura(HALLADA, PABLO),
    { nombre_completo: 'PABLO', telefono: '', email: '' },
    null,
  ],
  [
    'but not a phone typed since',
    conLectura(escrito(HALLADA, { telefono: '699' }), PABLO),
    { telefono: '699', email: '' },
    null,
  ],
])('%s', (_caso, borrador, valores, destino) => {
  // Only the named fields are compared, so an empty object leaves the case to the id alone.
  expect(borrador.valores).toMatchObject(valores);
  expect(destinoDe(borrador)).toBe(destino);
});

test('a creation sends its empty fields, an update leaves them out', () => {
  const eleccion = { servicio: 'gestoria', idCentro: 12 } as const;
  expect(cuerpoDe(TECLEADO, eleccion)).toMatchObject({ email: '', dni_nie: '', id_centro: 12 });
  // The strict comparison also fails on a key that is present but undefined, so the blank e-mail
  // and notes must be absent altogether.
  expect(cuerpoDe(escrito(HALLADA, { email: ' ', notas: '' }), eleccion)).toStrictEqual({
    nombre_completo: 'LUCÍA MARÍN',
    tipo_documento: 'DNI',
    dni_nie: '12345678Z',
    telefono: '612345678',
    servicio: 'gestoria',
    id_centro: 12,
  });
});
