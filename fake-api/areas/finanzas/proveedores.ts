/*
 * Looks up suppliers, opens them and completes their NIF, and serves the chart of accounts. A
 * supplier is a third party that has a supplier's account, so opening one may mean adding that
 * account to somebody already in the books. The routes and proveedorDe, which other code calls
 * with the body of a purchase, share the same checks and the same way of opening. The checks
 * refuse before anything is written.
 */
import { ok } from '../../http';
import { nuevoId, type Sociedad, type Tercero } from './modelo';
import { proveedoresParecidos } from './recibidas';
import { coincide } from './respuestas';
import { rechazar, type Ruta } from './ruta';

const proveedoresDe = ({ terceros }: Sociedad) => terceros.filter(({ cuentas }) => cuentas.proveedor);

const deCuenta = (sociedad: Sociedad, cuenta: unknown) =>
  proveedoresDe(sociedad).find(({ cuentas }) => cuentas.proveedor === cuenta);

const proveedorJson = ({ id, cuentas, nombre, nif }: Tercero) => ({
  contacto_id: id,
  cuenta_codigo: cuentas.proveedor,
  nombre,
  nif,
});

function exigirDatos({ nombre, nif }: any) {
  if (typeof nombre !== 'string' || nombre.trim().length < 2) rechazar(400, 'nombre_requerido');
  // The NIF must come in capitals and without spaces or hyphens, since it is later compared as it
  // is. A missing one becomes the text "undefined" and fails too.
  if (!/^[A-Z\d]\d{7}[A-Z\d]$/.test(nif)) rechazar(400, 'nif_invalido');
}

/** The third party of that NIF, new or not, with a supplier's account. */
function abrirProveedor(sociedad: Sociedad, { nombre, nif }: { nombre: string; nif: string }) {
  // The NIF decides who it is: one already in the books keeps its stored name, and the name sent
  // is ignored.
  let tercero = sociedad.terceros.find((uno) => uno.nif === nif);
  if (!tercero) {
    // A NIF that begins with a digit or with X, Y or Z is a person's; another letter means a
    // company.
    const tipo = /^[\dXYZ]/.test(nif) ? 'fisica' : 'juridica';
    tercero = { id: nuevoId(sociedad), nombre, nif, tipo, cuentas: {} };
    sociedad.terceros.push(tercero);
  }
  const usadas = proveedoresDe(sociedad).map(({ cuentas }) => Number(cuentas.proveedor));
  // An existing account is kept. A new one follows the highest in use: 4100001 when there is none,
  // 4100008 after 4100007.
  tercero.cuentas.proveedor ??= String(Math.max(4_100_000, ...usadas) + 1);
  return tercero;
}

/** The supplier that a body names: by its id, by its account, or as a new one. It may write, so it is judged last. */
export function proveedorDe(sociedad: Sociedad, proveedor: any): Tercero {
  if (proveedor?.nuevo) {
    exigirDatos(proveedor.nuevo);
    return abrirProveedor(sociedad, proveedor.nuevo);
  }
  // An id is looked for among all third parties, an account among suppliers alone. A missing
  // account matches nobody, because deCuenta skips those without one.
  const tercero = proveedor?.contacto_id
    ? sociedad.terceros.find(({ id }) => id === proveedor.contacto_id)
    : deCuenta(sociedad, proveedor?.cuenta_codigo);
  return tercero ?? rechazar(400, 'proveedor_requerido');
}

/** What the form of a purchase looks up: suppliers, and accounts of the chart. */
export function proveedores(ruta: Ruta) {
  ruta('GET', '/proveedores', (sociedad, { query }) => {
    const hallados = proveedoresDe(sociedad).filter(({ nombre, nif }) => coincide(query.q, nombre, nif));
    return ok({ items: hallados.map(proveedorJson) });
  });

  ruta('POST', '/proveedores', (sociedad, { body }) => {
    exigirDatos(body);
    // The warning about similar names is skipped when the caller confirms, or when the NIF is
    // known, since then no third party is added.
    const esOtro = body.confirmar_nuevo === true || sociedad.terceros.some(({ nif }) => nif === body.nif);
    const candidatos = (esOtro ? [] : proveedoresParecidos(sociedad, body.nombre)).map(
      ({ cuentas, nombre, nif }) => ({ codigo: cuentas.proveedor, nombre, nif }),
    );
    if (candidatos.length > 0) rechazar(409, 'proveedor_parecido', { candidatos });
    return ok(proveedorJson(abrirProveedor(sociedad, body)));
  });

  ruta('POST', '/proveedores/identificar', (sociedad, { body }) => {
    exigirDatos(body);
    const tercero = deCuenta(sociedad, body.cuenta) ?? rechazar(400, 'cuenta_invalida');
    if (sociedad.terceros.some((otro) => otro !== tercero && otro.nif === body.nif))
      rechazar(409, 'nif_duplicado');
    // Fills a gap and corrects nothing: a supplier that already has a NIF keeps it, and the answer
    // shows the one that stands.
    tercero.nif ??= body.nif;
    return ok({ contacto_id: tercero.id, nombre: tercero.nombre, nif: tercero.nif });
  });

  // A code is matched from its beginning, so 410 finds 4100001 but not 5410000; a name goes
  // through coincide.
  ruta('GET', '/cuentas', ({ plan }, { query: { q = '' } }) =>
    ok({ items: plan.filter(({ codigo, nombre }) => codigo.startsWith(q) || coincide(q, nombre)) }),
  );
}
