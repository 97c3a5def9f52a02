/*
 * Plays the server side of links through which a person hands in identity data: read the link,
 * accept the consent text, send photos, then deliver the data. The routes share one record per
 * token, and open guards them by looking up the token, refusing finished links and, except for the
 * read and the consent itself, requiring prior acceptance. A successful delivery ends the link, so
 * later calls get 410 with the reason.
 */
import { type Answer, type Call, ok, refuse } from '../http';
import type { Area } from '../area';
import { isPhotoForm, isPicture } from './identidad';

interface Capture {
  nombre_pila: string;
  tipo_persona: 'fisica' | 'juridica';
  propuesta: Record<string, unknown>;
  fotos: { anverso: boolean; reverso: boolean };
  aceptado: boolean;
  opened: boolean;
  /** Why the link no longer serves, if it does not. */
  fin: 'completada' | 'caducada' | 'anulada' | null;
  /** What the person handed in. */
  recibido: Record<string, any> | null;
}

/**
 * The consent route compares the sent version with this one, so changing it refuses acceptances of
 * an earlier text.
 */
const VERSION = '2026-01';
const CONSENTIMIENTO = {
  version: VERSION,
  corto:
    'Autoescuela Faro usará los datos de tu DNI para tramitar tu permiso de conducir. Nadie más los recibe, salvo la DGT.',
  completo:
    'Responsable: Autoescuela Faro, S.L.\n\nPara qué: tramitar ante la DGT el permiso que nos has pedido y emitir tus facturas.\n\nCuánto tiempo: mientras dure el trámite y los años que marca la ley.\n\nTus derechos: puedes pedir ver, corregir o borrar tus datos en la oficina o en datos@faro.test.',
  aceptacion: 'He leído la información y acepto que Autoescuela Faro trate mis datos.',
};

const OBLIGATORIOS = {
  fisica: ['nif', 'nombre', 'apellido1', 'cp', 'municipio', 'provincia'],
  juridica: ['razon_social', 'cif', 'rep_nombre', 'rep_dni'],
};
const FORMAS: Record<string, RegExp> = {
  cp: /^\d{5}$/,
  nacimiento: /^\d{4}-\d{2}-\d{2}$/,
  telefono: /^(\+34)?[679]\d{8}$/,
  email: /^[^@\s]+@[^@\s]+\.[^@\s]+$/,
};

/**
 * more is spread last, so a demo link states only what differs. The nested objects are built anew
 * on each call, so links don't share them.
 */
const capture = (more: Partial<Capture>): Capture => ({
  nombre_pila: 'Carmen',
  tipo_persona: 'fisica',
  propuesta: { nombre: 'CARMEN', telefono: '600111222' },
  fotos: { anverso: false, reverso: false },
  aceptado: false,
  opened: false,
  fin: null,
  recibido: null,
  ...more,
});

const isBlank = (value: unknown) => String(value ?? '').trim() === '';

function refusedData(tipo: Capture['tipo_persona'], datos: Record<string, unknown>) {
  const missing = OBLIGATORIOS[tipo].filter((name) => isBlank(datos[name]));
  // An address counts under either name: calle, or the single line domicilio_linea that the photo
  // of the back proposes. filter made a new array, so push leaves OBLIGATORIOS untouched.
  if (tipo === 'fisica' && isBlank(datos.calle) && isBlank(datos.domicilio_linea)) missing.push('calle');
  if (missing.length > 0) return refuse(422, 'DATOS_INCOMPLETOS', { campos: missing });
  // Forms are checked only on filled fields, so an omitted email passes. Spaces are removed first:
  // '600 111 222' is tested as '600111222' and fits, while cp '2801' is reported.
  const wrong = Object.entries(FORMAS)
    .filter(([name, form]) => !isBlank(datos[name]) && !form.test(String(datos[name]).replace(/ /g, '')))
    .map(([name]) => name);
  return wrong.length > 0 ? refuse(422, 'DATOS_NO_VALIDOS', { campos: wrong }) : null;
}

/** The members that belong to a body, and to no other. */
function isReception({ garantia, tipo_persona, datos, via, ...more }: Record<string, any>, one: Capture) {
  // Whatever remains in strange is an unknown member, and one is enough to refuse the body.
  const { mrz_valid, documento_numero_valid, foto_chip_base64, ...strange } = more;
  // The two validity flags must be true for a chip reading and must not be true otherwise; for ia
  // or tecleado they may be false or absent. A chip photo is optional, and accepted only with
  // chip.
  const fromChip = garantia === 'chip';
  return (
    ['chip', 'ia', 'tecleado'].includes(garantia) &&
    tipo_persona === one.tipo_persona &&
    datos?.tipo_persona === tipo_persona &&
    via === 'app' &&
    (mrz_valid === true) === fromChip &&
    (documento_numero_valid === true) === fromChip &&
    (foto_chip_base64 === undefined || (fromChip && isPicture(Buffer.from(foto_chip_base64, 'base64')))) &&
    Object.keys(strange).length === 0
  );
}

/** Links by which people hand in their identity data without an account. */
export const captura = ((on) => {
  const data: Record<string, Capture> = {
    'demo-captura-persona': capture({}),
    'demo-captura-empresa': capture({
      nombre_pila: 'Ramón',
      tipo_persona: 'juridica',
      propuesta: { razon_social: 'TRANSPORTES CANO SL', cif: 'B12345674' },
    }),
    'demo-captura-usada': capture({ fin: 'completada' }),
    'demo-captura-caducada': capture({ fin: 'caducada' }),
  };

  /** Answers only for a link that exists and still serves. */
  const open =
    (handler: (one: Capture, call: Call) => Answer, needsConsent = true) =>
    (call: Call) => {
      const one = data[call.params.token!];
      if (!one) return refuse(404, 'NO_ENCONTRADA');
      if (one.fin) return refuse(410, 'ENLACE_TERMINADO', { motivo: one.fin });
      // Consent is checked last, so a finished link answers 410 even if it was never accepted.
      return needsConsent && !one.aceptado ? refuse(409, 'SIN_CONSENTIMIENTO') : handler(one, call);
    };

  on(
    'GET',
    '/id/:token',
    open((one, { query }) => {
      // Only abrir=1 marks the link as opened; other reads change nothing.
      if (query.abrir === '1') one.opened = true;
      const { nombre_pila, tipo_persona, propuesta, fotos, aceptado } = one;
      return ok({
        nombre_pila,
        oficina: 'Autoescuela Faro',
        finalidad: 'tramitar tu permiso de conducir',
        tipo_persona,
        propuesta,
        fotos,
        paso: fotos.anverso ? 'revision' : 'identidad',
        consentimiento: { aceptado, ...CONSENTIMIENTO },
      });
    }, false),
    { open: true },
  );

  on(
    'POST',
    '/id/:token/consentimiento',
    open((one, { body }) => {
      if (body?.version !== VERSION || body.acepta !== true) return refuse(400, 'CUERPO_NO_VALIDO');
      one.aceptado = true;
      return ok({ ok: true });
    }, false),
    { open: true },
  );

  on(
    'POST',
    '/id/:token/fotos',
    open((one, { form }) => {
      const lado = form[0]?.text;
      if (!isPhotoForm(form, ['lado', 'file']) || (lado !== 'anverso' && lado !== 'reverso'))
        return refuse(400, 'IMAGEN_NO_VALIDA');
      one.fotos = { ...one.fotos, [lado]: true };
      // The proposal depends on the side alone, not on the picture sent, and isn't stored in the
      // link.
      const propuesta =
        lado === 'anverso'
          ? { nif: '99999999R', nombre: 'CARMEN', apellido1: 'ESPAÑOLA', nacimiento: '1980-01-01', sexo: 'F' }
          : { domicilio_linea: 'AVDA DE MADRID 34', municipio: 'MADRID', provincia: 'MADRID' };
      return ok({ propuesta, calidad: { ok: true, aviso: null } });
    }),
    { open: true },
  );

  on(
    'POST',
    '/id/:token/recepcion',
    open((one, { body }) => {
      if (!body || !isReception(body, one)) return refuse(400, 'CUERPO_NO_VALIDO');
      if (body.garantia === 'ia' && !one.fotos.anverso) return refuse(409, 'SIN_FOTOS');
      const refused = refusedData(one.tipo_persona, body.datos);
      if (refused) return refused;
      // Reached only when nothing was refused, so a person can correct the data and send it again;
      // setting fin makes open refuse the next call.
      one.recibido = body;
      one.fin = 'completada';
      return ok({ ok: true });
    }),
    { open: true },
  );

  return data;
}) satisfies Area;
