/*
 * Pins the rules behind registering a student as a contact: the body of a creation, the franchise
 * and centre it goes to, the body of an update, and the changes put before the user. The tables
 * share SUR, NORTE and ANA, and a row overrides just the fields it is about. Where an extra key
 * would matter the comparison is strict; elsewhere a row names the part of the body that it cares
 * about.
 */
import type { Centro, FichaContacto } from '@/features/contactos';
import type { DocumentoLeido } from '@/features/identity-scan';

import { DOCUMENTO_VACIO } from '../documento';
import { cambiosContacto, camposActualizacion } from './actualizacion';
import { centroPropuesto } from './centros';
import { cuerpoAlumno, franquiciaDe } from './creacion';

const SUR: Centro = { id_centro: 12, nombre: 'Sur', nombre_comercial: null, franquicia_id: 3 };
const NORTE: Centro = { ...SUR, id_centro: 13, nombre: 'Norte', franquicia_id: null };
const ANA: DocumentoLeido = { tipo: 'DNI', numero: '11111111H', nombre: 'ANA', apellido1: 'RUIZ' };

test('an empty record is created with what the platform cannot do without', () => {
  expect(cuerpoAlumno(DOCUMENTO_VACIO, { franquicia: 3, force: true })).toStrictEqual({
    nombre_completo: 'PENDIENTE DE PROCESAR',
    tipo_documento: 'DNI',
    vertical: 'autoescuela',
    franquicia_id: 3,
    force: true,
  });
});

// The number can outrank the stated type: ANA is a DNI, yet 'Y1234567X' is sent as NIE, while a
// passport goes out as DNI. The address parts are joined into one `direccion`, and a lone town
// leaves no stray commas.
test.each<[Partial<DocumentoLeido>, object]>([
  [{}, { nombre_completo: 'ANA RUIZ', dni_nie: '11111111H', id_centro: 12, servicio: 'autoescuela' }],
  [{ numero: 'Y1234567X' }, { tipo_documento: 'NIE' }],
  [{ tipo: 'NIE' }, { tipo_documento: 'NIE' }],
  [{ tipo: 'PASAPORTE', numero: 'XDA123456' }, { tipo_documento: 'DNI' }],
  [
    { direccion: 'MAYOR 1', codigoPostal: '11510', localidad: 'ROTA', provincia: 'CÁDIZ' },
    { direccion: 'MAYOR 1, 11510 ROTA, CÁDIZ', domicilio: 'MAYOR 1', codigo_postal: '11510' },
  ],
  [{ localidad: 'ROTA' }, { direccion: 'ROTA' }],
])('a creation of %j sends %j', (data, cuerpo) => {
  expect(cuerpoAlumno({ ...ANA, ...data }, { centro: SUR, franquicia: 3, force: false })).toMatchObject(
    cuerpo,
  );
});

// The centre's franchise comes first, so SUR gives 3 and not the user's 9. NORTE has none, so the
// user's franchise list gives 8 ahead of centre 7; then the centre list gives 6, and with nothing
// at all the result is 0.
test.each([
  [SUR, { franquiciaId: 9 }, 3],
  [NORTE, { franquiciaIds: [8], centroId: 7 }, 8],
  [undefined, { franquiciaIds: [], centroIds: [6] }, 6],
  [undefined, {}, 0],
])('the franchise of %j and the user %j is %i', (centro, user, franquicia) => {
  expect(franquiciaDe(centro, user)).toBe(franquicia);
});

// A single centre is proposed whatever was used last. With several, the last one counts if it is
// still among them; 99 is not, so nothing is proposed.
test.each([
  [[SUR], 99, 12],
  [[SUR, NORTE], 13, 13],
  [[SUR, NORTE], 99, undefined],
])('the proposed centre, case %#', (centros, ultimo, propuesto) => {
  expect(centroPropuesto(centros, ultimo)).toBe(propuesto);
});

test('an update sends what is filled in, trimmed, and wipes nothing', () => {
  const data = { ...ANA, direccion: ' MAYOR 1 ', localidad: ' ', fechaCaducidad: '2031-06-02' };
  // Strict equality also rejects keys that hold undefined, so the blank town must be absent
  // altogether, not sent as empty.
  expect(camposActualizacion(data, NORTE)).toStrictEqual({
    domicilio: 'MAYOR 1',
    fecha_caducidad: '2031-06-02',
    id_centro: 13,
    dni_nie: '11111111H',
    nombre: 'ANA',
    apellido1: 'RUIZ',
  });
});

// Numbers match across hyphens and case, and dates by their day. A differing name is listed when
// the number differs too and the reading has a name.
test.each<[Partial<FichaContacto>, Partial<DocumentoLeido>, string[]]>([
  [{ email: 'a@b.es' }, { fechaCaducidad: '2031-06-02' }, []],
  [{ fecha_nacimiento: '2005-04-17T00:00:00.000Z' }, { fechaNacimiento: '2005-04-17' }, []],
  [{ dni_nie: '11111111-h' }, {}, []],
  [{ sexo: 'M' }, { sexo: 'F', telefono: '600 ' }, ['Teléfono: null > 600', 'Sexo: Masculino > Femenino']],
  [{ id_centro: 13 }, {}, ['Centro: Norte > Sur']],
  [{ id_centro: 40 }, {}, ['Centro: 40 > Sur']],
  [{ dni_nie: '2J' }, {}, ['Documento: 2J > 11111111H', 'Nombre: EVA GIL > ANA RUIZ']],
  [{ dni_nie: '2J' }, { nombre: '', apellido1: '' }, ['Documento: 2J > 11111111H']],
])('the stored %j against %j lists %j', (ficha, data, cambios) => {
  // EVA GIL differs from ANA RUIZ in every row, so the empty lists prove that a name alone is no
  // change.
  const guardada = { nombre_completo: 'EVA GIL', id_centro: 12, ...ficha } as FichaContacto;
  const lista = cambiosContacto(guardada, { ...ANA, ...data }, { centros: [SUR, NORTE], centro: SUR });
  expect(lista.map(({ label, de, a }) => `${label}: ${de} > ${a}`)).toEqual(cambios);
});
