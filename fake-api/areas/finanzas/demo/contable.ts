/*
 * Provides the tools with which the demo companies are written. `contable` creates a company and
 * returns helpers that all close over it: `venta` and `compra` add documents, `extracto` adds bank
 * lines, `saldar` and `aCuenta` do both a transfer and its payment, and `cerrar` ends the work by
 * closing old periods. Dates are given relative to today, so the books keep their shape whatever
 * day they are built. Amounts are in cents.
 */
import { masDias } from '../../../madrid';
import { pdfDe } from '../../../pdf';
import { casar } from '../casaciones';
import { euros, mesAnterior, totalDe } from '../importes';
import {
  CUENTA_ADMINISTRADOR,
  type Documento,
  type Emitida,
  type Linea,
  type Movimiento,
  nuevoAsiento,
  nuevoId,
  type Recibida,
  type Sociedad,
  terceroDe,
} from '../modelo';
import { anotarPago, sentidoDe } from '../pagos';

/**
 * Object.entries later turns these keys into strings, the form in which lines name their account.
 */
const PLAN = {
  [CUENTA_ADMINISTRADOR]: 'Cuenta corriente con el administrador',
  6020000: 'Material didáctico',
  6210000: 'Arrendamientos',
  6220000: 'Reparaciones y conservación',
  6230000: 'Servicios profesionales',
  6250000: 'Primas de seguros',
  6260000: 'Servicios bancarios',
  6280000: 'Combustible y suministros',
  6290000: 'Otros servicios',
  7050000: 'Clases y matrículas',
  7050001: 'Cursos profesionales',
};

/**
 * These four have no default; whatever else a company gives replaces the default in `contable`.
 */
type Ficha = Pick<Sociedad, 'codigo' | 'nombre' | 'cif' | 'ultimoId'> & Partial<Sociedad>;

/** So many months ago, and the day of that month. */
type Cuando = [meses: number, dia: number];

/** Opens a company's books and writes its past into them. */
export function contable(hoy: string, ficha: Ficha) {
  const anio = Number(hoy.slice(0, 4));
  const sociedad: Sociedad = {
    puedeEscribir: true,
    puedeFacturar: true,
    emisora: { tipoFiscal: 'juridica', irpfPct: 0 },
    ejercicios: [anio, anio - 1, anio - 2],
    cerradoHasta: '',
    plan: Object.entries(PLAN).map(([codigo, nombre]) => ({ codigo, nombre })),
    terceros: [],
    recibidas: [],
    emitidas: [],
    bancos: [],
    movimientos: [],
    apuntes: [],
    correosEnEspera: 0,
    ultimoAsiento: 0,
    ...ficha,
  };

  /** Never after today. */
  const dia = ([meses, delMes]: Cuando) =>
    [`${mesAnterior(hoy, meses)}-${String(delMes).padStart(2, '0')}`, hoy].sort()[0]!;

  // Fields shared by both sides. It draws a journal entry number even for a document whose `mas`
  // then sets `asiento` to null. Dates stop at today: on the 5th, [0, 9] gives the 5th.
  const factura = (id: number, cuando: Cuando, terceroId: number | null, lineas: Linea[]) => ({
    id,
    tipo: 'factura' as const,
    fecha: dia(cuando),
    vencimiento: masDias(dia(cuando), 30),
    terceroId,
    lineas,
    pagos: [],
    asiento: nuevoAsiento(sociedad),
  });

  function venta(id: number, cuando: Cuando, terceroId: number, linea: Linea, mas: Partial<Emitida> = {}) {
    const serie = `${mas.rectificaA ? 'R' : 'F'}${dia(cuando).slice(0, 4)}-`;
    // The number is one more than the sales already in that series, so sales must be written in
    // date order for numbers and dates to agree. The third sale of 2025 becomes F2025-003, while a
    // corrective one starts its own R2025-001.
    const orden = sociedad.emitidas.filter(({ numero }) => numero?.startsWith(serie)).length + 1;
    const numero = serie + String(orden).padStart(3, '0');
    const emitida: Emitida = { ...factura(id, cuando, terceroId, [linea]), lado: 'emitida', numero, ...mas };
    sociedad.emitidas.push(emitida);
    return emitida;
  }

  function compra(
    id: number,
    cuando: Cuando,
    terceroId: number | null,
    numero: string,
    linea: Linea,
    mas: Partial<Recibida> = {},
  ) {
    const recibida: Recibida = {
      ...factura(id, cuando, terceroId, [linea]),
      lado: 'recibida',
      revision: 'validada',
      numero,
      total: null,
      adjuntos: [],
      ...mas,
    };
    // Computed after `mas` is applied, because that may change what the total depends on.
    recibida.total = totalDe(recibida);
    const bytes = pdfDe([
      [
        terceroDe(sociedad, recibida)?.nombre ?? recibida.lectura?.proveedor ?? '',
        `Factura ${numero}`,
        linea.concepto ?? '',
        `Total: ${euros(recibida.total).toFixed(2).replace('.', ',')} EUR`,
      ],
    ]);
    recibida.adjuntos.push({ fileId: `f-${id}`, nombre: `${numero}.pdf`, tipo: 'application/pdf', bytes });
    sociedad.recibidas.push(recibida);
    return recibida;
  }

  // `cuenta` is a position in `bancos`, not an account's id, so a company without banks cannot use
  // this.
  function extracto(id: number, fecha: string, concepto: string, importe: number, cuenta = 0) {
    const movimiento: Movimiento = { id, cuentaId: sociedad.bancos[cuenta]!.id, fecha, concepto, importe };
    sociedad.movimientos.push(movimiento);
    return movimiento;
  }

  function transferencia(documento: Documento, importe: number) {
    const concepto = `TRANSFERENCIA ${terceroDe(sociedad, documento)!.nombre.toUpperCase()}`;
    return extracto(nuevoId(sociedad), documento.fecha!, concepto, sentidoDe(documento) * importe);
  }

  /** Settled on its own day by a transfer that is matched with it. */
  function saldar(documento: Documento) {
    // A corrective invoice has a negative total. The size is taken here, and sentidoDe gives the
    // transfer its direction.
    const importe = Math.abs(totalDe(documento));
    casar(sociedad, transferencia(documento, importe), [{ documento, importe }]);
  }

  /** Partly settled by hand; the bank's line is reconciled with that payment's journal line. */
  function aCuenta(documento: Documento, importe: number) {
    const { id, fecha, cuentaId } = transferencia(documento, importe);
    anotarPago(sociedad, documento, { fecha, importe, cuenta: cuentaId, movimientoId: null });
    // The payment itself keeps a null `movimientoId`; the link goes on the journal line instead.
    // This relies on anotarPago having just added that line at the end of `apuntes`, so nothing
    // may be posted in between.
    sociedad.apuntes.at(-1)!.movimientoId = id;
  }

  /** Closes the periods that ended more than five months ago. */
  const cerrar = () => Object.assign(sociedad, { cerradoHasta: masDias(dia([5, 1]), -1) });

  // `cerrar` returns the company itself, so a builder can end with it. On 10 March, five months
  // back is October, and the day before its first is 30 September, the last closed day.
  return { sociedad, dia, venta, compra, extracto, saldar, aCuenta, cerrar };
}

export const gasto = (concepto: string, base: number, cuenta: string, retencionPct = 0): Linea => ({
  concepto,
  base,
  ivaPct: 21,
  retencionPct,
  cuenta,
});

/**
 * The base follows from quantity and price: 10 classes at 60_00 give 600_00, that is 600 €.
 */
export const clases = (concepto: string, cantidad: number, precio: number, retencionPct = 0): Linea => ({
  ...gasto(concepto, cantidad * precio, '7050000', retencionPct),
  cantidad,
  precio,
  categoria: 'Clases y matrículas',
});

/** Training for a trade bears no VAT. */
export const curso = (concepto: string, cantidad: number, precio: number): Linea => ({
  ...clases(concepto, cantidad, precio),
  ivaPct: 0,
  exenta: true,
  cuenta: '7050001',
  categoria: 'Cursos profesionales',
});
