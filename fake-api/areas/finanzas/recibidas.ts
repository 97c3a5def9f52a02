/*
 * Serves received invoices as a filtered, paged list and one by one. Both go through recibidaJson,
 * which adds to the common JSON of a document what only a received one has: its review, its
 * attachments and what was read from an upload. The list then blanks the heavy fields.
 * proveedoresParecidos is also what the opening of a supplier uses to warn of a likely duplicate.
 */
import { ok } from '../../http';
import { plano } from '../../plano';
import { compras, entre, pendienteDe } from './importes';
import { type Libros, type Recibida, type Sociedad, terceroDe } from './modelo';
import { coincide, documentoJson, pagina, recientesPrimero } from './respuestas';
import { buscar, rechazar, type Ruta } from './ruta';

/**
 * The split keeps lower-case letters and digits only, so it relies on plano to have flattened the
 * name. For "talleres ruiz, s.l." it gives "talleres".
 */
const primeraPalabra = (nombre: string) => plano(nombre).split(/[^a-z0-9]+/)[0];

/** The suppliers whose name begins with the same word. */
export const proveedoresParecidos = ({ terceros }: Sociedad, nombre: string) =>
  terceros.filter((uno) => uno.cuentas.proveedor && primeraPalabra(uno.nombre) === primeraPalabra(nombre));

export const sugeridaJson = ({ codigo, nombre }: Sociedad) => ({ codigo, nombre });

function propuestaJson(sociedad: Sociedad, { lectura, terceroId }: Recibida) {
  if (!lectura) return null;
  const { confianza, cuenta = null, proveedor = null } = lectura;
  // Similar suppliers are offered only while the invoice has no third party; once it has one there
  // is nothing to choose.
  const parecidos = proveedor && terceroId === null ? proveedoresParecidos(sociedad, proveedor) : [];
  return {
    confianza,
    cuenta_sugerida: cuenta,
    proveedor_sugerido: proveedor,
    proveedores_parecidos: parecidos.map(({ cuentas, nombre, nif }) => ({
      cuenta_codigo: cuentas.proveedor,
      nombre,
      nif,
    })),
  };
}

/** A supplier whose NIF was read but is not in the books has no id. */
const contactoLeido = ({ terceroId, lectura }: Recibida) =>
  terceroId === null && lectura?.nif
    ? { contacto: { id: null, nombre: lectura.proveedor, nif: lectura.nif } }
    : null;

/**
 * The order of the spreads matters: contactoLeido comes after the common JSON so that the name and
 * NIF that were read replace its contacto. When it gives null, the spread adds nothing.
 */
export const recibidaJson = (libros: Libros, sociedad: Sociedad, recibida: Recibida) => ({
  ...documentoJson(sociedad, recibida, libros.hoy()),
  ...contactoLeido(recibida),
  estado_revision: recibida.revision,
  fecha_registro: recibida.fechaRegistro ?? null,
  notas: recibida.notas ?? null,
  adjuntos: recibida.adjuntos.map(({ fileId, nombre, tipo }) => ({ file_id: fileId, nombre, tipo })),
  posible_duplicada: recibida.duplicadaDe ? { de_id: recibida.duplicadaDe } : null,
  otra_sociedad: recibida.otraSociedad
    ? { empresa_sugerida: sugeridaJson(libros.sociedad(recibida.otraSociedad)) }
    : null,
  propuesta: propuestaJson(sociedad, recibida),
});

/** A row of the list lacks these. */
const SOLO_EN_DETALLE = {
  lineas: undefined,
  movimientos: undefined,
  adjuntos: undefined,
  propuesta: undefined,
};

function filtrar(sociedad: Sociedad, query: Record<string, string>) {
  const { estado = 'todas', desde, hasta, q, tercero, pendiente_pago } = query;
  if (!['propuesta', 'validada', 'descartada', 'todas'].includes(estado)) rechazar(400, 'estado_invalido');
  // pendienteDe serves as the test itself: 0 drops the invoice, while a negative amount, as on a
  // credit note, keeps it. compras has already left out what is cancelled or not validated, so
  // asking also for estado "propuesta" finds nothing.
  const candidatas = pendiente_pago === '1' ? compras(sociedad).filter(pendienteDe) : sociedad.recibidas;
  return candidatas.filter((una) => {
    const proveedor = terceroDe(sociedad, una);
    return (
      (estado === 'todas' || una.revision === estado) &&
      // One that could not be read has no date, and would else be in no period at all.
      (una.fecha === null || entre([una], desde, hasta).length > 0) &&
      (!tercero || una.terceroId === Number(tercero)) &&
      coincide(q, proveedor?.nombre, proveedor?.nif, una.numero)
    );
  });
}

/**
 * Counts invoices by month, in the order in which the months first appear. Dates 2024-03-10,
 * 2024-03-02 and 2024-02-20 give 2 for 2024-03 and 1 for 2024-02. Undated ones belong to no group,
 * so the counts may add up to less than the total.
 */
function gruposDe(recibidas: Recibida[]) {
  const meses = recibidas.flatMap(({ fecha }) => (fecha ? [fecha.slice(0, 7)] : []));
  return [...new Set(meses)].map((mes) => ({ mes, n: meses.filter((otro) => otro === mes).length }));
}

/** Received invoices: their list, and one of them. */
export function recibidas(ruta: Ruta, libros: Libros) {
  ruta('GET', '/recibidas', (sociedad, { query }) => {
    const todas = recientesPrimero(filtrar(sociedad, query));
    // SOLO_EN_DETALLE must be spread last: its undefined values overwrite the fields, and JSON
    // leaves such keys out. The groups and the total cover the whole filtered list, not just the
    // page.
    return ok({
      items: pagina(todas, query).map((una) => ({
        ...recibidaJson(libros, sociedad, una),
        ...SOLO_EN_DETALLE,
      })),
      total: todas.length,
      grupos: gruposDe(todas),
    });
  });

  ruta('GET', '/recibidas/:id', (sociedad, { params }) =>
    ok(recibidaJson(libros, sociedad, buscar(sociedad.recibidas, params.id))),
  );
}
