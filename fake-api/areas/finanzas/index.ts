/*
 * Builds the books in memory and registers the routes that work on them. The demo companies and
 * the pending readings are made once, when finanzas runs, and one libros object is then handed to
 * each function in RUTAS, so what one route writes another can read. Those functions register
 * through the wrapper from rutasDe, while the list of companies goes straight on `on`. The same
 * object is returned, so the caller holds the live state and not a snapshot.
 */
import type { Context } from '../../area';
import { ok, type On, refuse } from '../../http';
import { diaDe } from '../../madrid';
import { comprasContabilizadas } from './comprasContabilizadas';
import { cuentasBancarias } from './cuentasBancarias';
import { conciliacion } from './conciliacion';
import { demo } from './demo';
import { lecturas } from './demo/lecturas';
import { emitir } from './emitir';
import { inicio } from './inicio';
import type { Libros, Sociedad } from './modelo';
import { rectificar } from './rectificar';
import { movimientos } from './movimientos';
import { proveedores } from './proveedores';
import { recibidas } from './recibidas';
import { revision } from './revision';
import { FINANZAS, type Ruta, rutasDe, sociedadesDe } from './ruta';
import { terceros } from './terceros';
import { ventasEmitidas } from './ventasEmitidas';
import { subidas } from './subidas';

/** The routes over the books, a file for each subject. */
const RUTAS: ((ruta: Ruta, libros: Libros) => void)[] = [
  // One to a line.
  terceros,
  comprasContabilizadas,
  movimientos,
  conciliacion,
  inicio,
  ventasEmitidas,
  recibidas,
  subidas,
  revision,
  proveedores,
  cuentasBancarias,
  emitir,
  rectificar,
];

/**
 * Picks what goes on the wire, so a new field of Sociedad stays inside until it is added here. A
 * company without emisora sends null there.
 */
const sociedadJson = ({ codigo, nombre, cif, emisora, ...sociedad }: Sociedad) => ({
  codigo,
  nombre,
  cif,
  puede_escribir: sociedad.puedeEscribir,
  puede_facturar: sociedad.puedeFacturar,
  emisora: emisora && { tipo_fiscal: emisora.tipoFiscal, irpf_pct: emisora.irpfPct },
  ejercicios: sociedad.ejercicios.map((anio) => ({ anio })),
});

/** The companies and their books. */
export function finanzas(on: On, context: Context) {
  // A function and not a value: requests follow the clock, while the demo data stays tied to the
  // day on which it was built.
  const hoy = () => diaDe(context.now());
  const libros: Libros = {
    sociedades: demo(hoy()),
    lecturas: lecturas(hoy()),
    acceso: new Map([
      [103, []],
      [104, ['FARO', 'VEGA', 'NORTE', 'LOCALES']],
      [105, ['NORTE', 'FARO']],
    ]),
    // The code must be that of a company in the books: the assertion hides the undefined that an
    // unknown one gives.
    sociedad: (codigo) => libros.sociedades.find((una) => una.codigo === codigo)!,
    hoy,
  };

  on('GET', `${FINANZAS}/sociedades`, (call) => {
    const suyas = sociedadesDe(libros, call);
    // An empty list is truthy, so it answers with no items; the 403 is for a missing list.
    return suyas ? ok({ items: suyas.map(sociedadJson) }) : refuse(403, 'sin_acceso');
  });

  for (const rutas of RUTAS) rutas(rutasDe(on, libros), libros);
  return libros;
}
