/*
 * Lists, shows and corrects a company's contacts, whose roles are the keys of their `cuentas`. A
 * single contact comes with a summary of what was invoiced, settled and left pending in a range,
 * apart for each role. A correction that changes the name must also decide which name existing
 * invoices show: through `aNombreDe`, each either follows the contact or keeps the former name.
 */
import { ok } from '../../http';
import {
  compras,
  delMes,
  entre,
  euros,
  mesAnterior,
  pagadoDe,
  pendienteDe,
  sumar,
  totalDe,
  ventas,
} from './importes';
import type { Documento, Libros, Sociedad, Tercero } from './modelo';
import { rangoPedido } from './periodo';
import { coincide, pagina } from './respuestas';
import { buscar, rechazar, type Ruta } from './ruta';

const rolesDe = ({ cuentas }: Tercero) => Object.keys(cuentas);

const filaJson = (tercero: Tercero) => ({
  id: tercero.id,
  nombre: tercero.nombre,
  nif: tercero.nif,
  roles: rolesDe(tercero),
});

const suyos = <T extends Documento>(documentos: T[], { id }: Tercero) =>
  documentos.filter(({ terceroId }) => terceroId === id);

/** Gross amounts. The months are those of the range, and none when nothing was invoiced in it. */
function cifras(todos: Documento[], saldado: string, { desde, hasta }: { desde: string; hasta: string }) {
  const documentos = entre(todos, desde, hasta);
  const meses = [];
  // Walks back from the month of `hasta` to that of `desde`, and `unshift` leaves the oldest
  // first. From 2024-01-15 to 2024-03-10 the result is 2024-01, 2024-02 and 2024-03.
  for (let i = 0; documentos.length > 0 && mesAnterior(hasta, i) >= desde.slice(0, 7); i++)
    meses.unshift(mesAnterior(hasta, i));
  return {
    facturado: euros(sumar(documentos, totalDe)),
    [saldado]: euros(sumar(documentos, pagadoDe)),
    pendiente: euros(sumar(documentos, pendienteDe)),
    meses: meses.map((mes) => ({ mes, importe: euros(sumar(delMes(documentos, mes), totalDe)) })),
  };
}

const terceroJson = (sociedad: Sociedad, tercero: Tercero, rango: { desde: string; hasta: string }) => ({
  ...tercero,
  roles: rolesDe(tercero),
  cuentas: Object.values(tercero.cuentas).map((cuenta_codigo) => ({
    empresa: sociedad.codigo,
    cuenta_codigo,
  })),
  resumen: {
    ...rango,
    como_cliente: tercero.cuentas.cliente && cifras(suyos(ventas(sociedad), tercero), 'cobrado', rango),
    como_proveedor: tercero.cuentas.proveedor && cifras(suyos(compras(sociedad), tercero), 'pagado', rango),
  },
});

function ibanCorrecto(iban: string) {
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) return false;
  // The standard IBAN check: the first four characters move to the end and letters become numbers,
  // so 'ES' turns into 1428. The digits, read as one number, must leave 1 when divided by 97;
  // `BigInt` is needed because a plain number would lose digits.
  const cifras = [...iban.slice(4), ...iban.slice(0, 4)].map((signo) => parseInt(signo, 36));
  return BigInt(cifras.join('')) % 97n === 1n;
}

const CAMPOS = ['nombre', 'nif', 'email', 'telefono', 'direccion', 'iban'] as const;

function corregir(
  sociedad: Sociedad,
  tercero: Tercero,
  body: Partial<Record<(typeof CAMPOS)[number], string>>,
) {
  // Values that are not text are ignored, and a request with none left is refused.
  const campos = CAMPOS.filter((campo) => typeof body[campo] === 'string');
  if (campos.length === 0) rechazar(400, 'sin_cambios');
  if (body.nombre !== undefined && body.nombre.trim().length < 2) rechazar(400, 'nombre_requerido');
  if (body.nif !== undefined && !/^[A-Z\d]\d{7}[A-Z\d]$/.test(body.nif)) rechazar(400, 'nif_invalido');
  if (body.iban && !ibanCorrecto(body.iban)) rechazar(400, 'iban_invalido');
  // The contact itself is skipped, so sending its own NIF again passes.
  if (body.nif && sociedad.terceros.some((otro) => otro !== tercero && otro.nif === body.nif))
    rechazar(409, 'nif_duplicado');
  // An empty text is stored as null, which is how an e-mail or IBAN is removed. Only names in
  // `CAMPOS` are copied, so the body cannot reach the id or the accounts.
  Object.assign(tercero, Object.fromEntries(campos.map((campo) => [campo, body[campo] || null])));
}

export function terceros(ruta: Ruta, libros: Libros) {
  ruta('GET', '/terceros', (sociedad, { query }) => {
    const hallados = sociedad.terceros.filter(
      (uno) => coincide(query.q, uno.nombre, uno.nif) && (!query.rol || rolesDe(uno).includes(query.rol)),
    );
    // `total` counts the matches before the page is cut.
    return ok({ items: pagina(hallados, query).map(filaJson), total: hallados.length });
  });

  ruta('GET', '/terceros/:id', (sociedad, { params, query }) =>
    ok(terceroJson(sociedad, buscar(sociedad.terceros, params.id), rangoPedido(query, libros.hoy()))),
  );

  ruta('PATCH', '/terceros/:id', (sociedad, { params, body }) => {
    const tercero = buscar(sociedad.terceros, params.id);
    // Must be read before `corregir` overwrites it: both the comparison and the name kept on
    // invoices need the old value.
    const anterior = tercero.nombre;
    corregir(sociedad, tercero, body);
    const facturas =
      tercero.nombre === anterior ? [] : suyos([...sociedad.emitidas, ...sociedad.recibidas], tercero);
    // The closing day itself is closed: with `cerradoHasta` '2024-03-31', an invoice of that day
    // is skipped and one of 2024-04-01 is open. Undated invoices count as open.
    const abiertas = facturas.filter(({ fecha }) => !fecha || fecha > sociedad.cerradoHasta);
    const actualizadas: Documento[] = body.actualizar_documentos ? abiertas : [];
    // Clearing `aNombreDe` makes an invoice show the current name. Otherwise a name kept from an
    // earlier change wins: after A, B and C, an invoice from the time of A still says A.
    for (const factura of facturas)
      factura.aNombreDe = actualizadas.includes(factura)
        ? undefined
        : (factura.aNombreDe ?? { id: tercero.id, nombre: anterior });
    return ok({
      ...terceroJson(sociedad, tercero, rangoPedido({}, libros.hoy())),
      documentos_actualizados: actualizadas.length,
      documentos_saltados: body.actualizar_documentos ? facturas.length - abiertas.length : 0,
    });
  });
}
