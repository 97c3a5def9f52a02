/*
 * Keeps identities in memory, the newest first, and pictures of documents in maps keyed by
 * document and face. A scan is checked field by field, then updates the identity with that number
 * or puts a new one in front. Pictures are taken only for a number found in that list or claimed
 * by a function in `titulares`. Reading a QR or a photo gives a prepared answer and stores no
 * identity. The returned `data` is the live state: other areas plug in `contactoDe` and
 * `titulares` there, and the handlers read it on each call.
 */
import { type Answer, ok, refuse } from '../http';
import { diaDe, instante, masDias } from '../madrid';
import type { FormPart } from '../multipart';
import type { Area } from '../area';
import { claveDocumento, storeFaces } from './carasDocumento';

interface StoredIdentidad {
  id: number;
  documento_tipo: string;
  documento_numero: string;
  nombre: string;
  apellido1: string;
  apellido2: string | null;
  direccion: string | null;
  sexo: string | null;
  origen: string;
  foto_base64: string | null;
  created_at: string;
}

interface Vinculaciones {
  trabajador_ids: number[];
  contacto_id: number | null;
  alumno_id: number | null;
}

const ORIGENES = ['nfc', 'ocr', 'manual', 'qr_midni'];
const TIPOS = ['DNI', 'NIE', 'PASAPORTE'];
const DIA = /^\d{4}-\d{2}-\d{2}$/;
/**
 * The names a scanned document may have, each with the check for its value. `wrongField` refuses a
 * name that has no entry here, so a new field has to be added to this table first.
 */
const CAMPOS: Record<string, (value: string) => boolean> = {
  tipo: (value) => TIPOS.includes(value),
  // The number has to arrive in its final form, as `find` compares it exactly: '12345678Z' passes,
  // '12345678-Z' and '12345678z' do not.
  numero: (value) => /^[^\s-]+$/.test(value) && value === value.toUpperCase(),
  nombre: isTrimmed,
  apellido1: isTrimmed,
  apellido2: isTrimmed,
  fecha_nacimiento: (value) => DIA.test(value),
  sexo: (value) => value === 'M' || value === 'F',
  nacionalidad: isTrimmed,
  direccion: isTrimmed,
  fecha_caducidad: (value) => DIA.test(value),
  // The check looks at the decoded bytes, not at the base64 text.
  foto_base64: (value) => isPicture(Buffer.from(value, 'base64')),
};

/**
 * Empty text fails, so an optional field without a value, such as `apellido2`, must be left out
 * and not sent as ''.
 */
function isTrimmed(value: string) {
  return value !== '' && value === value.trim();
}

const isJpeg = (bytes: Buffer) => bytes.subarray(0, 2).toString('hex') === 'ffd8';
/** A chip may hold its face as JPEG 2000. */
export const isPicture = (bytes: Buffer) => isJpeg(bytes) || bytes.subarray(4, 8).toString() === 'jP  ';

/**
 * Null and undefined count as having no names, so a request without a body can be checked without
 * throwing.
 */
const namesOf = (value: unknown) => Object.keys(value ?? {});

/** The first member that the platform would not take. */
function wrongField(documento: Record<string, unknown>) {
  // Required names come first: a document that lacks `nombre` and also has a bad `sexo` is
  // reported for `nombre`. The result is undefined when nothing is wrong.
  const missing = ['tipo', 'numero', 'nombre', 'apellido1'].find((name) => !(name in documento));
  return (
    missing ??
    namesOf(documento).find((name) => {
      const value = documento[name];
      // An unknown name has no check to call, so the optional call gives undefined and the field
      // is refused.
      return typeof value !== 'string' || !CAMPOS[name]?.(value);
    })
  );
}

/** Whether a form has just these parts, in this order, the last one a JPEG file. */
export function isPhotoForm(form: FormPart[], names: string[]) {
  // Undefined for an empty form, hence the optional accesses below.
  const file = form.at(-1);
  return (
    form.map((part) => part.name).join() === names.join() &&
    file?.type === 'image/jpeg' &&
    /\.jpg$/.test(file.filename ?? '') &&
    isJpeg(file.bytes)
  );
}

/**
 * Fills what is not given with empty values; `more` is spread last and wins. The date comes from
 * the id: 3 gives seven days ago, 1 gives nine, so higher ids are newer.
 */
const demo = (ahora: Date, id: number, origen: string, more: Partial<StoredIdentidad>): StoredIdentidad => ({
  id,
  documento_tipo: 'DNI',
  documento_numero: '',
  nombre: '',
  apellido1: '',
  apellido2: null,
  direccion: null,
  sexo: null,
  origen,
  foto_base64: null,
  created_at: instante(masDias(diaDe(ahora), id - 10), '10:30').toISOString(),
  ...more,
});

const MIDNI = {
  tipo: 'DNI',
  numero: '99999999R',
  nombre: 'CARMEN',
  apellido1: 'ESPAÑOLA',
  apellido2: 'ESPAÑOLA',
  fechaNacimiento: '1980-01-01',
  fechaCaducidad: '2031-06-02',
  sexo: 'F',
  nacionalidad: 'ESP',
  direccion: 'AVDA DE MADRID 34',
  codigoPostal: '28001',
  localidad: 'MADRID',
  provincia: '',
  fotoBase64: '',
};

/** Identity documents: handed in, read by the platform, listed. */
export const identidad = ((on, { now }) => {
  const data = {
    identidades: [
      demo(now(), 3, 'nfc', {
        documento_numero: '12345678Z',
        nombre: 'LUCÍA',
        apellido1: 'MARÍN',
        apellido2: 'SOTO',
        direccion: 'CALLE DEL FARO 12, 2º B, PAMPLONA',
        sexo: 'F',
      }),
      demo(now(), 2, 'qr_midni', {
        documento_numero: '87654321X',
        nombre: 'ANDRÉS',
        apellido1: 'VEGA',
        apellido2: 'RÍOS',
        sexo: 'M',
      }),
      demo(now(), 1, 'manual', {
        documento_tipo: 'NIE',
        documento_numero: 'X1234567L',
        nombre: 'PABLO',
        apellido1: 'DE',
        apellido2: 'LA FUENTE',
      }),
    ],
    /** Who carries a number, beyond the stored identity. */
    vinculaciones: {
      '12345678Z': { trabajador_ids: [], contacto_id: 501, alumno_id: 1 },
      '87654321X': { trabajador_ids: [2, 7], contacto_id: 502, alumno_id: null },
    } as Record<string, Vinculaciones>,
    /** The contact that carries a number: the area of the contacts puts its own search here. */
    contactoDe: (_numero: string): { id_contacto: number } | undefined => undefined,
    /** Photos in which no code is found before one is: a hand needs a moment to aim. */
    photosWithoutQr: 2,
    midni: { verificado: true, motivo: null as string | null, nivel: 'completo', documento: MIDNI },
    /** What the platform reads in the photo of a document; null when it reads nothing. */
    extracted: {
      documento_numero: '99999999 r',
      nombre: 'CARMEN',
      apellido1: 'ESPAÑOLA',
      apellido2: 'ESPAÑOLA',
      fecha_nacimiento: '1980-01-01',
      fecha_caducidad: '2031-06-02',
      sexo: 'F',
      nacionalidad: 'ESP',
      domicilio: 'AVDA DE MADRID 34, MADRID',
    } as Record<string, unknown> | null,
    /** The faces stored so far, by number and face. */
    caras: new Map<string, Buffer>(),
    /** The demo's faces, named alike; one in `caras` takes their place. */
    archivadas: new Map<string, Buffer>(),
    /** Other areas say here whether somebody of theirs carries a number. */
    titulares: [] as ((numero: string) => boolean)[],
  };
  // The front decides: a document with only its 'reverso' stored counts as having no faces.
  const hasFaces = (clave: string) =>
    [data.caras, data.archivadas].some((map) => map.has(`${clave}/anverso`));
  const find = (numero: string) => data.identidades.find((one) => one.documento_numero === numero);
  // One count for all callers, kept between requests.
  let qrPhotos = 0;

  on('POST', '/mobile/identidad/scan', ({ body }): Answer => {
    const { origen, documento, ...more } = body ?? {};
    // Beyond `origen` and `documento` the body may hold nothing: one extra name refuses it.
    if (!ORIGENES.includes(origen) || !documento || namesOf(more).length > 0)
      return refuse(400, 'cuerpo_invalido');
    // Has to run before the document is taken apart, since the lines below rely on `tipo` and
    // `numero` being valid text.
    const wrong = wrongField(documento);
    if (wrong) return refuse(400, 'campo_invalido', { campo: wrong });
    // Both dates and the nationality are checked but not kept. They are taken out here so that
    // `rest` does not carry them into the stored identity, which has no place for them.
    const { tipo, numero, fecha_nacimiento: _, fecha_caducidad: __, nacionalidad: ___, ...rest } = documento;
    const known = find(numero);
    // A new identity gets the highest id plus one: 4 after the demo's 3, or 1 when the list is
    // empty, thanks to the leading 0. `demo` supplies null for the optional fields.
    const stored = known ?? demo(now(), Math.max(0, ...data.identidades.map(({ id }) => id)) + 1, origen, {});
    // A known identity is changed in place: it keeps its id, its `created_at` and its position,
    // and a field absent from this scan keeps its earlier value.
    Object.assign(stored, rest, { documento_tipo: tipo, documento_numero: numero, origen });
    // The current time replaces the date that `demo` works out from the id. Putting it in front
    // keeps the newest first for the paged list.
    if (!known) data.identidades.unshift({ ...stored, created_at: now().toISOString() });
    const [links, contacto] = [data.vinculaciones[numero], data.contactoDe(numero)];
    // A contact found by `contactoDe` overrides the stored `contacto_id` and is sent along as
    // well. Without one the stored links go out as they are, undefined for a number that has none.
    const vinculaciones = contacto ? { ...links, contacto_id: contacto.id_contacto, contacto } : links;
    return ok({ success: true, es_nuevo: !known, vinculaciones });
  });

  on('POST', '/mobile/identidad/qr', ({ body }) => {
    const photo = Buffer.from(String(body?.imagen_base64), 'base64');
    if (namesOf(body).join() !== 'imagen_base64' || !isJpeg(photo)) return refuse(400, 'imagen_invalida');
    // With `photosWithoutQr` at 2, the first two photos are refused and the third is read, which
    // sets the count back to 0 for the next round. Photos refused above do not count.
    if (qrPhotos++ < data.photosWithoutQr)
      return refuse(422, 'No hay ningún QR en la imagen', { motivo: 'qr_no_detectado' });
    qrPhotos = 0;
    return ok(data.midni);
  });

  // The form is checked first, so `form[0]` exists when its text is read. When `extracted` is null
  // the answer is still a success, with an empty object.
  on('POST', '/identidad/extract', ({ form }) =>
    isPhotoForm(form, ['subtipo', 'file']) && /^(anverso|reverso)$/.test(form[0]!.text)
      ? ok(data.extracted ? { extracted: data.extracted } : {})
      : refuse(400, 'formulario_invalido'),
  );

  on('POST', '/mobile/identidad-adjuntos', ({ form }) => {
    // For access by name only; `isPhotoForm` later checks order and repeats on the form itself.
    const fields = Object.fromEntries(form.map((part) => [part.name, part]));
    // An `identidad_id` takes precedence over `documento`; an id that is not found ends in the 404
    // below.
    const numero = fields.identidad_id
      ? data.identidades.find(({ id }) => String(id) === fields.identidad_id!.text)?.documento_numero
      : fields.documento?.text;
    if (!numero || !(find(numero) || data.titulares.some((carries) => carries(numero))))
      return refuse(404, 'identidad_no_encontrada');
    // The status route builds its key with the same function; the two must agree or stored faces
    // would not be found.
    const clave = claveDocumento(numero, fields.documento_tipo?.text);
    // A form without `subtipo` goes to `storeFaces` whole; the lines below take one picture at a
    // time.
    if (!fields.subtipo) return storeFaces(form, clave, data.caras, hasFaces(clave));
    if (!isPhotoForm(form, ['documento', 'subtipo', 'documento_tipo', 'file']))
      return refuse(400, 'formulario_invalido');
    // Same key form as in `hasFaces`. A second picture of the same face replaces the first.
    data.caras.set(`${clave}/${fields.subtipo.text}`, fields.file!.bytes);
    return ok({ ok: true });
  });

  on('GET', '/mobile/identidad-adjuntos/estado', ({ query }) =>
    query.documento && query.documento_tipo
      ? ok({ existe: hasFaces(claveDocumento(query.documento, query.documento_tipo)) })
      : refuse(400, 'consulta_invalida'),
  );

  on('GET', '/mobile/identidad', ({ query }) => {
    const [limit, offset] = [Number(query.limit), Number(query.offset)];
    // A missing limit or offset becomes NaN, for which both comparisons are false. The negated
    // condition therefore refuses it, which `limit <= 0 || offset < 0` would not.
    if (!(limit > 0 && offset >= 0)) return refuse(400, 'consulta_invalida');
    return ok({
      identidades: data.identidades.slice(offset, offset + limit),
      total: data.identidades.length,
    });
  });

  on('GET', '/mobile/identidad/:numero', ({ params }) => {
    const found = find(params.numero!);
    return found ? ok({ identidad: found }) : refuse(404, 'identidad_no_encontrada');
  });

  on('POST', '/mobile/geocode', ({ body }) =>
    typeof body?.direccion === 'string' ? ok({ codigoPostal: '28001' }) : refuse(400, 'cuerpo_invalido'),
  );

  return data;
}) satisfies Area;
