/*
 * Creates vehicle transfers, shows them, and takes changes to their parties, documents, signing
 * links and drafts, all behind the 'gestoria' module. The procedures live in one list that starts
 * with the samples; handlers change its objects directly. Parties are merged by parteDe with the
 * contacts of another area, and the remaining steps are worked out again from the data whenever
 * they are asked for.
 */
import type { Area } from '../../area';
import { type Answer, type Call, ok, refuse } from '../../http';
import { contactos } from '../contactos';
import { deModulo } from '../gestion/conModulo';
import { borradorPdf, DOCS } from './borradorPdf';
import { demoTramites } from './demo';
import { type DemoParte, type DemoTramite, detalleDe, expedienteDe, LOS_DOS, parteDe, ROLES } from './modelo';

/**
 * Anchored at both ends, so 'dni_comprador' passes and plain 'dni' does not. A missing type
 * arrives as an empty text and fails too.
 */
const TIPOS =
  /^(dni_(comprador|vendedor)|ficha_tecnica|permiso_circulacion|padron_comprador|contrato|factura_venta)$/;

/**
 * The names matter: estaHecho picks its test by prefix, and ficha_tecnica, permiso_circulacion and
 * contrato must equal a document type. New procedures share this one array, so it must not be
 * changed in place.
 */
const PASOS_DE_UNO_NUEVO = [
  'parte_comprador',
  'parte_vendedor',
  'ficha_tecnica',
  'permiso_circulacion',
  'datos_vehiculo',
  'contrato',
  'telefono_comprador',
  'telefono_vendedor',
];

const archivosDe = ({ form }: Call) => form.filter(({ name, bytes }) => name === 'file' && bytes.length > 0);

/** The gestoría's vehicle transfers. */
export const tramites = ((on, context) => {
  const lista = demoTramites();
  const gestoria = deModulo(on, context, 'gestoria');
  // A function, so the contacts are fetched when a request needs them and not while this area is
  // being built.
  const fichero = () => context.of(contactos).contactos;

  const conTramite = (handler: (tramite: DemoTramite, call: Call) => Answer) => (call: Call) => {
    const tramite = lista.find(({ id }) => String(id) === call.params.id);
    return tramite ? handler(tramite, call) : refuse(404, 'tramite_no_encontrado');
  };

  /** Other people of the same name. */
  const parecidosA = ({ persona_id, nombre }: DemoParte) =>
    fichero()
      .filter((uno) => uno.persona_id !== persona_id && uno.nombre_completo === nombre?.toUpperCase())
      .map(({ id_contacto, nombre_completo, dni_nie }) => ({ id_contacto, nombre_completo, dni_nie }));

  // It knows no key against duplicates: every request that it takes makes a procedure and a billing record.
  gestoria('POST', '/mobile/gestoria/tramites', ({ body }) => {
    if (!body?.comprador || !body.vendedor) return refuse(400, 'Faltan el comprador y el vendedor');
    const { comprador, vendedor, matricula, marca, bastidor, kilometros, precio, notas } = body;
    const partes = { comprador: parteDe(comprador, fichero()), vendedor: parteDe(vendedor, fichero()) };
    // Finds the first doubtful party, buyer before seller. A single confirmed_action of true
    // accepts both, though the refusal names one.
    const parte = LOS_DOS.find((rol) => parecidosA(partes[rol]).length > 0);
    if (parte && body.confirmed_action !== true) {
      const duplicados = parecidosA(partes[parte]);
      return refuse(409, 'contacto_dudoso', { requiere_confirmacion: true, parte, duplicados });
    }

    // With 57 and 58 in the list the next id is 59 and its gestion_id 959. The list must not be
    // empty, as the maximum of nothing is -Infinity.
    const id = Math.max(...lista.map((uno) => uno.id)) + 1;
    const tramite: DemoTramite = {
      ...{ id, gestion_id: 900 + id, partes, matricula, marca, bastidor, kilometros, precio, notas },
      documentos: [],
      enlaces: [],
      pasos: PASOS_DE_UNO_NUEVO,
      pendientes_oficina: [],
    };
    lista.push(tramite);
    return {
      status: 201,
      body: { tramite_id: id, gestion_id: tramite.gestion_id, ...expedienteDe(tramite) },
    };
  });

  gestoria(
    'GET',
    '/mobile/gestoria/tramites/:id',
    conTramite((tramite) => ok(detalleDe(tramite))),
  );

  gestoria(
    'PATCH',
    '/mobile/gestoria/tramites/:id',
    conTramite(({ partes }, { body }) => {
      // A party that the body leaves out is merged from an empty object and so keeps its values.
      for (const rol of LOS_DOS) partes[rol] = parteDe(body?.[rol] ?? {}, fichero(), partes[rol]);
      return ok({ ok: true });
    }),
  );

  gestoria(
    'POST',
    '/mobile/gestoria/tramites/:id/documentos',
    conTramite(({ documentos }, call) => {
      const tipo = call.form.find(({ name }) => name === 'tipo')?.text ?? '';
      const archivo = archivosDe(call)[0]?.filename;
      if (!TIPOS.test(tipo)) return refuse(400, 'Tipo de documento no válido');
      if (!archivo) return refuse(400, 'Falta el archivo');
      documentos.push({ tipo, archivo });
      return ok({ ok: true });
    }),
  );

  gestoria('POST', '/mobile/gestoria/leer-vehiculo', (call) =>
    archivosDe(call).length > 0
      ? ok({
          es_documento: true,
          marca: 'SEAT',
          modelo: 'LEÓN',
          bastidor: 'VSSZZZ5FZHR045812',
          matricula: '4821KLM',
        })
      : refuse(400, 'Falta el archivo'),
  );

  gestoria(
    'POST',
    '/mobile/gestoria/tramites/:id/enlaces',
    conTramite(({ partes, enlaces }, { body }) => {
      // Requests say adquirente or transmisor; this turns the word back into the key used inside
      // partes.
      const rol = LOS_DOS.find((uno) => ROLES[uno] === body?.rol);
      if (!rol) return refuse(400, 'rol_invalido');
      // The signer must belong to the document: either party for contrato, the buyer alone for
      // mandato-adquirente. An unknown doc yields undefined and is refused below.
      const firma = body.accion === 'firma_legal' && DOCS[body.doc]?.firmantes?.includes(rol);
      if (!firma && body.accion !== 'autorrelleno') return refuse(400, 'accion_invalida');
      // A missing phone is answered with ok false and a warning, and the link is not recorded.
      if (!partes[rol].telefono) return ok({ ok: false, warning: `El ${rol} no tiene teléfono.` });
      enlaces.push(body);
      return ok({ ok: true });
    }),
  );

  gestoria(
    'GET',
    '/mobile/gestoria/tramites/:id/borrador/:doc',
    conTramite((tramite, { params }) => borradorPdf(tramite, params.doc!)),
  );

  return lista;
}) satisfies Area;
