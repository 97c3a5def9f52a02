/*
 * Takes in files of received invoices, as new proposals or as further attachments to an invoice
 * already held. A new file is checked, given a reading, compared with the invoices on record and
 * only then stored, because a refusal rolls nothing back. Readings are remembered by content, so a
 * client refused for the wrong company can send the same file again with `forzar_sociedad` and
 * meet the same reading.
 */
import { createHash } from 'node:crypto';

import { type Call, ok } from '../../http';
import { type Adjunto, type Lectura, type Libros, nuevoId, type Recibida, type Sociedad } from './modelo';
import { recibidaJson, sugeridaJson } from './recibidas';
import { buscar, rechazar, type Ruta, sociedadesDe } from './ruta';

const TIPOS = ['application/pdf', 'image/jpeg', 'image/jpg', 'image/png'];

function ficheroDe({ form }: Call): Omit<Adjunto, 'fileId'> {
  // The fallback to {} lets a missing part end in the same refusal as one without a name or bytes.
  const { filename, type = '', bytes } = form.find(({ name }) => name === 'file') ?? {};
  if (!filename || !bytes?.length) rechazar(400, 'fichero_requerido', { detalle: 'Falta el fichero.' });
  if (!TIPOS.includes(type))
    rechazar(422, 'formato_invalido', { detalle: 'Solo se admiten PDF, JPEG o PNG.' });
  return { nombre: filename, tipo: type, bytes };
}

const proveedorDe = ({ terceros }: Sociedad, lectura: Lectura) =>
  terceros.find(({ nif }) => nif !== null && nif === lectura.nif);

/** The invoice of that number and supplier, unless it was discarded. */
function laMisma(sociedad: Sociedad, lectura: Lectura) {
  const proveedor = proveedorDe(sociedad, lectura);
  // An invoice without a linked supplier is compared by the supplier name that was read; otherwise
  // by the id that the reading's NIF leads to. If 'F-7' of supplier 12 is stored, another 'F-7' is
  // a repeat when its NIF belongs to 12, but not when it belongs to 15.
  return sociedad.recibidas.find(
    (una) =>
      una.revision !== 'descartada' &&
      una.numero === lectura.numero &&
      (una.terceroId === null
        ? una.lectura?.proveedor === lectura.proveedor
        : una.terceroId === proveedor?.id),
  );
}

function exigirQueSeaNueva(sociedad: Sociedad, destinataria: Sociedad | undefined, lectura: Lectura) {
  const registrada = laMisma(sociedad, lectura);
  if (registrada) rechazar(409, 'ya_registrada', { factura_id: registrada.id });
  if (destinataria && laMisma(destinataria, lectura))
    rechazar(409, 'ya_registrada_en_destino', { empresa: destinataria.nombre });
}

function propuesta(sociedad: Sociedad, lectura: Lectura | undefined): Recibida {
  // No reading at all gives confidence 0; a reading that states none gets 0.9.
  const { confianza = 0.9, proveedor, nif, lineas = [] } = lectura ?? { confianza: 0 };
  return {
    id: nuevoId(sociedad),
    lado: 'recibida',
    tipo: 'factura',
    revision: 'propuesta',
    numero: lectura?.numero ?? null,
    fecha: lectura?.fecha ?? null,
    vencimiento: null,
    terceroId: (lectura && proveedorDe(sociedad, lectura)?.id) ?? null,
    lineas,
    total: lectura?.total ?? null,
    pagos: [],
    asiento: null,
    adjuntos: [],
    lectura: { confianza, proveedor, nif, cuenta: lineas[0]?.cuenta },
  };
}

/**
 * Ids follow the count: invoice 8 gets 'f-8-1', then 'f-8-2'. They stay unique as long as
 * attachments are only added.
 */
const adjuntar = ({ id, adjuntos }: Recibida, fichero: Omit<Adjunto, 'fileId'>) =>
  adjuntos.push({ fileId: `f-${id}-${adjuntos.length + 1}`, ...fichero });

/** Uploads of invoices and of their attachments. */
export function subidas(ruta: Ruta, libros: Libros) {
  const leidos = new Map<string, Lectura | undefined>();

  /** A file that comes again reads as it did the first time. */
  function leer(bytes: Buffer) {
    const huella = createHash('sha256').update(bytes).digest('hex');
    // New content takes the reading at the front of the queue and removes it. If the queue was
    // empty, undefined is stored and the next upload of that content tries again.
    if (!leidos.get(huella)) leidos.set(huella, libros.lecturas.shift());
    return leidos.get(huella);
  }

  ruta('POST', '/recibidas', (sociedad, call) => {
    const fichero = ficheroDe(call);
    const lectura = leer(fichero.bytes);
    // The company named by the reading counts only if the caller has access to it and it is not
    // the one being uploaded to.
    const otra = sociedadesDe(libros, call)?.find((una) => una !== sociedad && una.codigo === lectura?.para);
    const forzada = call.form.some(({ name, text }) => name === 'forzar_sociedad' && text === '1');
    // Repeats are refused before the company is questioned, and `forzar_sociedad` does not get
    // round them.
    if (lectura) exigirQueSeaNueva(sociedad, otra, lectura);
    if (otra && !forzada) rechazar(409, 'empresa_equivocada', { empresa_sugerida: sugeridaJson(otra) });

    const recibida = { ...propuesta(sociedad, lectura), otraSociedad: otra?.codigo };
    adjuntar(recibida, fichero);
    sociedad.recibidas.push(recibida);
    return ok({ factura_id: recibida.id, documento: recibidaJson(libros, sociedad, recibida) });
  });

  ruta('POST', '/recibidas/:id/adjuntos', (sociedad, call) => {
    adjuntar(buscar(sociedad.recibidas, call.params.id), ficheroDe(call));
    return ok({ ok: true });
  });
}
