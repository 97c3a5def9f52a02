/*
 * Serves the routes that decide on a received invoice while its revision is 'propuesta': correct,
 * post, move to another company or discard. These four go through `propuestaDe`, which refuses an
 * invoice in another revision with the code the route hands it. Since `rechazar` throws and undoes
 * nothing, the helpers check first and change the invoice afterwards. Downloading an attachment
 * does not depend on the revision.
 */
import { type Call, ok } from '../../http';
import { lineasDe } from './cuerpoRecibida';
import { centimos, totalDe, totales } from './importes';
import { type Libros, nuevoAsiento, nuevoId, type Recibida, type Sociedad, terceroDe } from './modelo';
import { proveedorDe } from './proveedores';
import { recibidaJson } from './recibidas';
import { buscar, exigirAbierto, exigirSociedad, rechazar, type Ruta } from './ruta';

/**
 * Exact equality, with no tolerance. A mismatch stops `contabilizar`, while the PATCH route merely
 * reports it, so a correction can be saved in steps.
 */
const cuadra = (recibida: Recibida) => totales(recibida).total === totalDe(recibida);

function propuestaDe(sociedad: Sociedad, { params }: Call, siNoLoEs: string) {
  const recibida = buscar(sociedad.recibidas, params.id);
  return recibida.revision === 'propuesta' ? recibida : rechazar(409, siNoLoEs);
}

function corregir(sociedad: Sociedad, recibida: Recibida, body: Call['body']) {
  // Fields left out of the body become null and are written as such, so a client must send back
  // the dates and number it wants to keep. The total and the supplier are different: absent, they
  // stay as they were.
  const { numero = null, fecha = null, vencimiento = null, fecha_registro: fechaRegistro = null } = body;
  const lineas = lineasDe(sociedad, body.lineas);
  const total = 'total' in body ? centimos(body.total) : recibida.total;
  // Dates in this format sort as text. With `fecha` '2024-03-10', a due date of '2024-03-09' is
  // refused; without `fecha` the bound is '' and the format alone counts.
  const malFechada = [fecha, vencimiento, fechaRegistro].some(
    (dia) => dia !== null && (!/^\d{4}-\d\d-\d\d$/.test(dia) || dia < (fecha ?? '')),
  );
  if (malFechada || Number.isNaN(total)) rechazar(400, 'body_invalido');
  // The registration date decides the accounting period, and the invoice date stands in for it.
  if (fechaRegistro ?? fecha) exigirAbierto(sociedad, fechaRegistro ?? fecha);
  if ('proveedor' in body) recibida.terceroId = proveedorDe(sociedad, body.proveedor).id;
  Object.assign(recibida, { numero, fecha, vencimiento, fechaRegistro, lineas, total, notas: body.notas });
}

function contabilizar(sociedad: Sociedad, recibida: Recibida) {
  if (recibida.terceroId === null) rechazar(400, 'proveedor_requerido');
  if (recibida.fecha === null) rechazar(400, 'body_invalido');
  if (recibida.lineas.length === 0) rechazar(400, 'lineas_invalidas');
  // The order of the checks decides which code a caller sees when several things are wrong. Past
  // the last one the invoice becomes 'validada', and `propuestaDe` turns away later changes.
  if (!cuadra(recibida)) rechazar(409, 'no_cuadra');
  exigirAbierto(sociedad, recibida.fechaRegistro ?? recibida.fecha);
  recibida.revision = 'validada';
  recibida.asiento = nuevoAsiento(sociedad);
}

/** There it has another id, and its supplier is whoever has the same NIF. */
function mover(sociedad: Sociedad, recibida: Recibida, destino: Sociedad) {
  if (destino === sociedad) rechazar(409, 'no_se_puede_mover');
  // Supplier ids belong to one company, so the NIF is the link to the other. It comes from the
  // linked supplier or, failing that, from the reading of the file; without a match the moved
  // invoice has no supplier.
  const nif = terceroDe(sociedad, recibida)?.nif ?? recibida.lectura?.nif;
  const terceroId = destino.terceros.find((uno) => nif && uno.nif === nif)?.id ?? null;
  const repetida = destino.recibidas.some(
    (una) => una.revision !== 'descartada' && una.numero === recibida.numero && una.terceroId === terceroId,
  );
  // An equal number proves nothing while the supplier is unknown, since two suppliers may both use
  // it, so a null `terceroId` does not block the move.
  if (repetida && terceroId !== null) rechazar(409, 'ya_registrada_en_destino', { empresa: destino.nombre });
  sociedad.recibidas.splice(sociedad.recibidas.indexOf(recibida), 1);
  destino.recibidas.push({
    ...recibida,
    id: nuevoId(destino),
    terceroId,
    otraSociedad: null,
    duplicadaDe: null,
  });
}

/** What becomes of a proposal, and the files of any received invoice. */
export function revision(ruta: Ruta, libros: Libros) {
  ruta('PATCH', '/recibidas/:id', (sociedad, call) => {
    const recibida = propuestaDe(sociedad, call, 'factura_no_editable');
    corregir(sociedad, recibida, call.body);
    return ok({ ...recibidaJson(libros, sociedad, recibida), cuadra: cuadra(recibida) });
  });

  ruta('POST', '/recibidas/:id/contabilizar', (sociedad, call) => {
    const recibida = propuestaDe(sociedad, call, 'ya_contabilizada');
    contabilizar(sociedad, recibida);
    return ok(recibidaJson(libros, sociedad, recibida));
  });

  ruta('POST', '/recibidas/:id/mover', (sociedad, call) => {
    const recibida = propuestaDe(sociedad, call, 'no_se_puede_mover');
    mover(sociedad, recibida, exigirSociedad(libros, call, call.body.destino, 'escribir'));
    return ok({ ok: true });
  });

  ruta('POST', '/recibidas/:id/descartar', (sociedad, call) => {
    propuestaDe(sociedad, call, 'factura_no_editable').revision = 'descartada';
    return ok({ ok: true });
  });

  ruta('GET', '/recibidas/:id/archivo', (sociedad, { params, query }) => {
    const { adjuntos } = buscar(sociedad.recibidas, params.id);
    // Without `file_id` the first attachment is served.
    const adjunto = query.file_id ? adjuntos.find(({ fileId }) => fileId === query.file_id) : adjuntos[0];
    return adjunto ? ok(adjunto.bytes, { 'content-type': adjunto.tipo }) : rechazar(404, 'no_encontrado');
  });
}
