/*
 * Serves what hangs from a contact: photo, services and pictures of documents, and writes the data
 * of a document's chip into the record. The contacts come from the contactos area and the pictures
 * from two stores of the identidad area, joined through the document number. That number is thus
 * the link to keep right: once it changes, carasDe finds other pictures. On start the area also
 * adds its own pictures and a lookup of holders to identidad.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import type { Area } from '../../area';
import { ok, refuse } from '../../http';
import { claveDocumento } from '../carasDocumento';
import { identidad, isPicture } from '../identidad';
import { contactos } from '.';
import { type DemoContacto, llano } from './modelo';

/**
 * The pictures are read once, while the module loads, so a missing file stops the start instead of
 * failing a later request.
 */
const archivo = (nombre: string) => readFileSync(path.join(__dirname, `../../files/${nombre}.jpg`));
const [RETRATO, ANVERSO, REVERSO, PERMISO] = ['retrato', 'anverso', 'reverso', 'carnet'].map(archivo);
const JPEG = { 'content-type': 'image/jpeg' };

/** Service, records, and how many of them are active. */
const SERVICIOS: Record<number, [string, number, number | null][]> = {
  501: [
    ['aula', 1, null],
    ['autoescuela', 3, 1],
    ['gestoria', 0, null],
  ],
  504: [
    ['gestoria', 2, 0],
    ['autoescuela', 1, 0],
  ],
  505: [['formacion', 1, 1]],
  506: [['gestoria', 1, 1]],
  507: [
    ['formacion', 2, 1],
    ['gestoria', 1, null],
    ['autoescuela', 1, 0],
  ],
  508: [['autoescuela', 1, 1]],
  511: [
    ['aula', 1, null],
    ['autoescuela', 1, 1],
  ],
};

/**
 * These are the fields a chip may fill besides type, number and photo; one outside the list
 * refuses the whole document.
 */
const DEL_CHIP = [
  ...'nombre apellido1 apellido2 fecha_nacimiento sexo nacionalidad'.split(' '),
  ...'domicilio localidad provincia codigo_postal fecha_caducidad'.split(' '),
];

/** What a contact's sheet shows beyond the record, and the chip that is read into it. */
export const fichaContacto = ((on, context) => {
  const { contactos: todos, conContacto } = context.of(contactos);
  const { caras, archivadas, titulares } = context.of(identidad);
  // Both sides go through llano, so "12.345.678-z" finds the holder of 12345678Z. Contacts without
  // a document are skipped.
  const titular = (numero: string) =>
    todos.find(({ dni_nie }) => dni_nie && llano(dni_nie) === llano(numero));
  titulares.push((numero) => Boolean(titular(numero)));
  archivadas
    .set('31245678K/anverso', ANVERSO!)
    .set('31245678K/reverso', REVERSO!)
    .set(`${claveDocumento('31245678K', 'PERMISO_CONDUCIR')}/anverso`, PERMISO!)
    .set('Y2345678Z/anverso', ANVERSO!)
    .set('Y2345678Z/reverso', REVERSO!);

  // The id comes from the fixed place among the four possible sides, counted before missing ones
  // are dropped. For contact 507 the front of the licence is 5071 and the front of the DNI 5073,
  // whether or not the other sides exist. Changing the order of types or sides changes the ids.
  const carasDe = ({ id_contacto, dni_nie }: DemoContacto) =>
    ['PERMISO_CONDUCIR', 'DNI']
      .flatMap((documento_tipo) => ['reverso', 'anverso'].map((subtipo) => ({ documento_tipo, subtipo })))
      .flatMap((cara, i) => {
        const clave = `${claveDocumento(llano(dni_nie), cara.documento_tipo)}/${cara.subtipo}`;
        // A picture in caras takes precedence over the archived one for the same side.
        const bytes = caras.get(clave) ?? archivadas.get(clave);
        return bytes ? { id: id_contacto * 10 + i, ...cara, bytes } : [];
      });

  const deContacto = (ruta: string, handler: Parameters<typeof conContacto>[0], open = false) =>
    on('GET', `/mobile/contactos/:id/${ruta}`, conContacto(handler), { open });

  deContacto('foto', ({ foto_path }) => (foto_path ? ok(RETRATO, JPEG) : refuse(404, 'sin_foto')));

  deContacto('servicios', ({ id_contacto }) => {
    // A contact without an entry gets an empty list, not an error.
    const filas = SERVICIOS[id_contacto] ?? [];
    return ok({ servicios: filas.map(([servicio, total, activos]) => ({ servicio, total, activos })) });
  });

  deContacto('adjuntos', (contacto) =>
    ok({
      adjuntos: carasDe(contacto).map(({ bytes, ...cara }) => ({
        ...cara,
        thumb_base64: isPicture(bytes) ? bytes.toString('base64') : '',
      })),
    }),
  );

  // The address is the request's own path plus "/firmada". Whether the attachment exists is
  // decided when that address is fetched.
  deContacto('adjuntos/:adjunto/imagen', (_, { path: ruta, headers }) =>
    ok({ url: `http://${headers.host}/api${ruta}/firmada` }),
  );

  // Stands for the signed address of a file store, which asks for no token.
  deContacto(
    'adjuntos/:adjunto/imagen/firmada',
    (contacto, { params }) => {
      const cara = carasDe(contacto).find(({ id }) => String(id) === params.adjunto);
      return cara ? ok(cara.bytes, JPEG) : refuse(404, 'adjunto_no_encontrado');
    },
    true,
  );

  on(
    'POST',
    '/mobile/contactos/:id/identidad-chip',
    conContacto((contacto, { body }) => {
      // A missing document becomes an empty object, which the test for the number then refuses.
      const { tipo, numero, foto_base64, ...datos } = body?.documento ?? {};
      const conocidos = Object.keys(datos).every((campo) => DEL_CHIP.includes(campo));
      const conFoto = Boolean(foto_base64);
      if (
        !conocidos ||
        !numero ||
        !datos.nombre ||
        (conFoto && !isPicture(Buffer.from(foto_base64, 'base64')))
      )
        return refuse(400, 'Documento incompleto');
      // This has to be worked out before the assignment below, which fills in dni_nie and would
      // make it false every time.
      const dni_adoptado = !contacto.dni_nie;
      if (dni_adoptado && titular(numero)) return refuse(409, 'dni_en_otra_ficha');
      // The number is compared as it arrives, so it must already be in capitals without blanks or
      // signs.
      if (!dni_adoptado && llano(contacto.dni_nie) !== numero) return refuse(409, 'dni_distinto');
      // Null values are dropped so that a field the chip lacks does not wipe what the record
      // holds. Without a photo the last argument is false, which Object.assign ignores, and the
      // earlier photo stays.
      Object.assign(
        contacto,
        Object.fromEntries(Object.entries(datos).filter(([, valor]) => valor !== null)),
        {
          dni_nie: numero,
          tipo_documento: tipo,
          nombre_completo: [datos.nombre, datos.apellido1, datos.apellido2].filter(Boolean).join(' '),
        },
        conFoto && { foto_file_id: `chip-${numero}`, foto_path: `contactos/${contacto.id_contacto}.jpg` },
      );
      // Looked up after the assignment, because carasDe needs the number that may just have been
      // adopted.
      const tiene_caras = carasDe(contacto).some(({ documento_tipo }) => documento_tipo === 'DNI');
      return ok({ tiene_caras, dni_adoptado });
    }),
  );
}) satisfies Area;
