/*
 * Creates and changes contacts after checking the body's fields, the name and possible duplicates.
 * The three ways of writing share the same helpers but answer differently: a single contact is
 * refused with 409, while a queue gets a verdict for each entry and goes on. The photo route
 * merely records where a picture would be. All changes land in the Fichero that is passed in.
 */
import { ok, type On, refuse } from '../../http';
import { isPhotoForm } from '../identidad';
import { type DemoContacto, type Fichero, llano } from './modelo';

type Cuerpo = Record<string, any>;

const DE_LA_COLA = 'nombre_completo dni_nie tipo_documento telefono vertical franquicia_id notas'.split(' ');
const CAMPOS = [
  ...DE_LA_COLA,
  ...'nombre apellido1 apellido2 email sexo nacionalidad fecha_nacimiento fecha_caducidad'.split(' '),
  ...'direccion domicilio localidad provincia codigo_postal id_centro servicio'.split(' '),
];

/**
 * One unknown field is enough to refuse the body, so a new field has to be added to the lists
 * above before it can be sent.
 */
const soloTiene = (cuerpo: Cuerpo, campos: string[]) =>
  Object.keys(cuerpo).every((uno) => campos.includes(uno));
const tieneNombre = ({ nombre_completo }: Cuerpo) => String(nombre_completo ?? '').trim().length >= 2;

/** An empty text wipes its field, and names are kept in capitals. */
function guardable(cuerpo: Cuerpo): Partial<DemoContacto> {
  // An empty text becomes null here, which is how a PATCH clears a phone or a note.
  const datos = Object.fromEntries(Object.entries(cuerpo).map(([campo, valor]) => [campo, valor || null]));
  return cuerpo.nombre_completo ? { ...datos, nombre_completo: cuerpo.nombre_completo.toUpperCase() } : datos;
}

/** Creating and changing contacts, one by one or as a phone's queue hands them in. */
export function altas(on: On, fichero: Fichero) {
  function duplicado(cuerpo: Cuerpo, salvo?: DemoContacto) {
    // Contacts that lack the field are passed over. Without that test, a body with no phone, which
    // llano turns into an empty text, would match every contact that has none.
    const con = (campo: 'dni_nie' | 'telefono') =>
      fichero.contactos.find(
        (uno) => uno !== salvo && uno[campo] && llano(uno[campo]) === llano(cuerpo[campo]),
      );
    const porDocumento = con('dni_nie');
    // The document outranks the phone: if each points to a different contact, the one with the
    // document is reported.
    const igual = porDocumento ?? con('telefono');
    if (!igual) return null;
    const { id_contacto, nombre_completo, dni_nie, telefono } = igual;
    return {
      warning: 'duplicate_detected',
      message: `Ya existe un contacto con este ${porDocumento ? 'documento' : 'teléfono'}`,
      existing: { id_contacto, nombre_completo, dni_nie, telefono },
    };
  }

  on('POST', '/mobile/contactos', ({ body }) => {
    // The force flag is taken out first, because it is not among the permitted fields and would
    // get the body refused.
    const { force, ...datos } = body ?? {};
    if (!soloTiene(datos, CAMPOS) || !tieneNombre(datos)) return refuse(400, 'cuerpo_invalido');
    const aviso = force === true ? null : duplicado(datos);
    return aviso ? { status: 409, body: aviso } : { status: 201, body: fichero.crear(guardable(datos)) };
  });

  on(
    'PATCH',
    '/mobile/contactos/:id',
    fichero.conContacto((contacto, { body = {} }) => {
      if (!soloTiene(body, CAMPOS)) return refuse(400, 'cuerpo_invalido');
      // The contact itself is left out of the search; otherwise sending back its own phone
      // unchanged would count as a duplicate.
      const aviso = duplicado(body, contacto);
      return aviso ? { status: 409, body: aviso } : ok(Object.assign(contacto, guardable(body)));
    }),
  );

  on('POST', '/mobile/contactos/sync', ({ body }) => {
    if (!Array.isArray(body?.contacts)) return refuse(400, 'cuerpo_invalido');
    const results = [];
    const duplicates = [];
    for (const { localId, created_at, ...datos } of body.contacts) {
      // Each entry is compared with those created before it in the same queue, so of two with one
      // phone the first is created and the second reported as a duplicate. A malformed entry
      // counts as an error even if it is also a duplicate.
      const aviso = duplicado(datos);
      if (!soloTiene(datos, DE_LA_COLA) || !tieneNombre(datos)) results.push({ localId, status: 'error' });
      else if (aviso) duplicates.push({ localId, message: aviso.message });
      else {
        const { id_contacto } = fichero.crear({ ...guardable(datos), created_at });
        results.push({ localId, status: 'created', id_contacto });
      }
    }
    return ok({ results, duplicates });
  });

  on('POST', '/mobile/contactos/foto', (call) => {
    if (!isPhotoForm(call.form, ['contacto_id', 'file'])) return refuse(400, 'formulario_invalido');
    // The two fields are read by position: the contact's id comes first, then the file.
    const [id, foto] = call.form;
    return fichero.conContacto((contacto) => {
      Object.assign(contacto, { foto_file_id: foto!.filename, foto_path: `contactos/${id!.text}.jpg` });
      return ok({ ok: true });
    })({ ...call, params: { id: id!.text } });
  });
}
