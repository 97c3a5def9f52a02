/**
 * The books hold facts only: every total, pending amount and balance is worked out from them.
 * Amounts are whole cents and days are YYYY-MM-DD; euros exist only on the wire.
 */

export interface Tercero {
  id: number;
  nombre: string;
  nif: string | null;
  tipo: 'juridica' | 'fisica';
  /** Its ledger account in each role that it has. */
  cuentas: { cliente?: string; proveedor?: string };
  email?: string | null;
  telefono?: string | null;
  direccion?: string | null;
  iban?: string | null;
}

export interface Linea {
  concepto: string | null;
  base: number;
  ivaPct: number;
  exenta?: boolean;
  retencionPct?: number;
  cuenta?: string | null;
  /** Sales only. */
  cantidad?: number;
  precio?: number;
  categoria?: string | null;
}

/** A payment or a collection. One that names a movement is a match, and its id is the match's. */
export interface Pago {
  id: number;
  fecha: string;
  /** Above 0, on a credit note too. */
  importe: number;
  cuenta: number | 'administrador';
  asiento: number;
  movimientoId: number | null;
}

interface Factura {
  id: number;
  numero: string | null;
  tipo: 'factura' | 'rectificativa';
  vencimiento: string | null;
  terceroId: number | null;
  /** The name that it keeps from before a correction of that third party. */
  aNombreDe?: { id: number; nombre: string };
  lineas: Linea[];
  pagos: Pago[];
  /** The number of its entry, once it is posted. */
  asiento: number | null;
  anulada?: boolean;
}

export interface Adjunto {
  fileId: string;
  nombre: string | null;
  tipo: string;
  bytes: Buffer;
}

export interface Recibida extends Factura {
  lado: 'recibida';
  revision: 'propuesta' | 'validada' | 'descartada';
  fecha: string | null;
  fechaRegistro?: string | null;
  /** The total that was read or typed, which the lines may miss; null when only the lines tell. */
  total: number | null;
  /** The first is the invoice itself. */
  adjuntos: Adjunto[];
  notas?: string | null;
  /** What the platform made of an upload. */
  lectura?: { confianza: number; cuenta?: string | null; proveedor?: string | null; nif?: string | null };
  duplicadaDe?: number | null;
  /** The code of the company to which the reading says it belongs. */
  otraSociedad?: string | null;
}

export interface Emitida extends Factura {
  lado: 'emitida';
  fecha: string;
  rectificaA?: number;
}

export type Documento = Recibida | Emitida;

export interface CuentaBancaria {
  id: number;
  nombre: string;
  iban: string;
  /** The ledger account that mirrors it. */
  cuenta: string;
  saldoInicial: number;
}

/** A line of a bank's statement: below 0 a charge. */
export interface Movimiento {
  id: number;
  cuentaId: number;
  fecha: string;
  concepto: string | null;
  importe: number;
  /** What its matches left uncovered, and the reason that was given. */
  ajuste?: { importe: number; motivo: string };
}

/** A journal line in a bank's ledger account, signed like a movement. It is free until it names one. */
interface Apunte {
  id: number;
  cuentaId: number;
  fecha: string;
  concepto: string | null;
  importe: number;
  asiento: number;
  movimientoId: number | null;
  /** The payment, registered by hand, that wrote it. */
  pagoId?: number;
}

export interface Sociedad {
  codigo: string;
  nombre: string;
  cif: string | null;
  puedeEscribir: boolean;
  puedeFacturar: boolean;
  emisora: { tipoFiscal: 'juridica' | 'fisica'; irpfPct: number } | null;
  ejercicios: number[];
  /** The last day of the closed periods. */
  cerradoHasta: string;
  plan: { codigo: string; nombre: string }[];
  terceros: Tercero[];
  recibidas: Recibida[];
  emitidas: Emitida[];
  bancos: CuentaBancaria[];
  movimientos: Movimiento[];
  apuntes: Apunte[];
  correosEnEspera: number;
  /** Each company counts in a range of its own: no id is found in two of them. */
  ultimoId: number;
  ultimoAsiento: number;
}

/** What will be made of an uploaded document: this platform cannot read one. */
export interface Lectura {
  numero: string;
  fecha: string;
  proveedor: string;
  /** The supplier's: a third party that has it becomes the invoice's. */
  nif?: string;
  lineas: Linea[];
  /** Where it is not that of the lines. */
  total?: number;
  confianza?: number;
  /** The code of the company to which it is addressed. */
  para?: string;
}

export interface Libros {
  /** Each new document takes the next one. With none left it counts as unreadable. */
  lecturas: Lectura[];
  sociedades: Sociedad[];
  /** The codes of the companies that an identity keeps. One that is missing here has no access to finance. */
  acceso: Map<number, string[]>;
  sociedad: (codigo: string) => Sociedad;
  hoy: () => string;
}

export const CUENTA_ADMINISTRADOR = '5510000';

export const nuevoId = (sociedad: Sociedad) => ++sociedad.ultimoId;

export const nuevoAsiento = (sociedad: Sociedad) => ++sociedad.ultimoAsiento;

export const terceroDe = ({ terceros }: Sociedad, { terceroId }: Documento) =>
  terceros.find(({ id }) => id === terceroId) ?? null;
