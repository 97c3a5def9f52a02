/*
 * Assembles the four demo companies, each built from today's date and ended with `cerrar`. They
 * differ in what they may do: besides the main school there is one person who withholds tax, one
 * company that can be read but not written, and one with empty books. Each starts its generated
 * ids from its own ten thousand, which sets their ranges apart.
 */
import { CUENTA_ADMINISTRADOR } from '../modelo';
import { clases, contable, gasto } from './contable';
import { faro } from './faro';

/** A self-employed instructor: his invoices bear 15 % of withholding. */
function vega(hoy: string) {
  const { sociedad, dia, venta, compra, extracto, saldar, cerrar } = contable(hoy, {
    codigo: 'VEGA',
    nombre: 'Andrés Vega Ríos',
    cif: '87654321X',
    emisora: { tipoFiscal: 'fisica', irpfPct: 15 },
    ultimoId: 20_000,
    // prettier-ignore
    terceros: [
      { id: 21, nombre: 'Autoescuela Bahía, S.L.', nif: 'B39184528', tipo: 'juridica', cuentas: { cliente: '4300001' }, email: 'oficina@bahia.test' },
      { id: 22, nombre: 'Asesoría Lacunza', nif: '33419075Y', tipo: 'fisica', cuentas: { proveedor: '4100001' } },
    ],
    bancos: [
      {
        id: 3,
        nombre: 'Cuenta profesional',
        iban: 'ES4001825003110201563094',
        cuenta: '5720001',
        saldoInicial: 2000_00,
      },
    ],
  });
  // Removed afterwards because `contable` fills the plan by itself; this company has no current
  // account with an administrator.
  sociedad.plan = sociedad.plan.filter(({ codigo }) => codigo !== CUENTA_ADMINISTRADOR);
  saldar(venta(121, [13, 27], 21, clases('Horas de prácticas', 40, 20_00, 15)));
  venta(122, [1, 27], 21, clases('Horas de prácticas', 50, 20_00, 15));
  // Withholding applies to this purchase too: 100 + 21 - 15 = 106 €, left unpaid.
  compra(221, [1, 25], 22, 'L-118', gasto('Asesoría fiscal', 100_00, '6230000', 15));
  extracto(321, dia([0, 6]), 'TRANSFERENCIA AUTOESCUELA BAHIA', 1060_00);
  return cerrar();
}

/** A sister school, whose books somebody else keeps. */
function norte(hoy: string) {
  const { dia, venta, compra, extracto, saldar, cerrar } = contable(hoy, {
    codigo: 'NORTE',
    nombre: 'Faro Norte Formación, S.L.',
    cif: 'B71306880',
    puedeEscribir: false,
    puedeFacturar: false,
    ultimoId: 30_000,
    // prettier-ignore
    terceros: [
      { id: 31, nombre: 'Inés Robles Luna', nif: '72815460J', tipo: 'fisica', cuentas: { cliente: '4300001' } },
      { id: 32, nombre: 'Motos Ultzama, S.L.', nif: 'B31641293', tipo: 'juridica', cuentas: { proveedor: '4100001' } },
    ],
    bancos: [
      {
        id: 4,
        nombre: 'Cuenta corriente',
        iban: 'ES0600491821032110406652',
        cuenta: '5720001',
        saldoInicial: 3000_00,
      },
    ],
  });
  saldar(venta(131, [2, 12], 31, clases('Matrícula del permiso A2', 1, 200_00)));
  venta(132, [0, 3], 31, clases('Clase práctica del permiso A2', 10, 30_00));
  compra(231, [1, 17], 32, 'M-310', gasto('Reparación de la moto', 700_00, '6220000'));
  extracto(331, dia([0, 5]), 'RECIBO MOTOS ULTZAMA', -847_00);
  return cerrar();
}

/** Just founded: no issuer, no bank and nothing in its books. */
const locales = (hoy: string) =>
  contable(hoy, {
    codigo: 'LOCALES',
    nombre: 'Faro Locales, S.L.',
    cif: null,
    puedeFacturar: false,
    emisora: null,
    ejercicios: [],
    ultimoId: 40_000,
  }).cerrar();

/**
 * Each call builds new objects, so changes made to one set of books do not reach the next.
 */
export const demo = (hoy: string) => [faro(hoy), vega(hoy), norte(hoy), locales(hoy)];
