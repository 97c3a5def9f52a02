/*
 * Gives each counter of pending work its wording and the list that it opens. The keys type both
 * functions, so a new key does not compile until it has a label and a destination. The filters are
 * route parameters, written as strings.
 */
import { FINANCE_BANCOS, FINANCE_BANDEJA, FINANCE_COMPRAS, FINANCE_VENTAS } from './rutas';

export const CLAVES_PENDIENTES = ['por_revisar', 'por_conciliar', 'por_pagar', 'cobros_vencidos'] as const;
export type ClavePendiente = (typeof CLAVES_PENDIENTES)[number];

const ETIQUETAS = {
  por_revisar: ['factura por revisar', 'facturas por revisar'],
  por_conciliar: ['movimiento por conciliar', 'movimientos por conciliar'],
  por_pagar: ['compra por pagar', 'compras por pagar'],
  cobros_vencidos: ['cobro vencido', 'cobros vencidos'],
} as const;

/**
 * Only 1 takes the singular, so zero reads 'facturas por revisar'. The number itself is not in the
 * text.
 */
export const etiquetaPendiente = (clave: ClavePendiente, n: number) => ETIQUETAS[clave][n === 1 ? 0 : 1];

/** The counters know no period, so their lists open on all dates. */
export const destinoPendiente = (clave: ClavePendiente) =>
  ({
    por_revisar: { pathname: FINANCE_BANDEJA, params: { estado: 'propuesta', todas_fechas: '1' } },
    por_conciliar: { pathname: FINANCE_BANCOS, params: { estado: 'pendientes' } },
    por_pagar: { pathname: FINANCE_COMPRAS, params: { pendiente_pago: '1', todas_fechas: '1' } },
    cobros_vencidos: { pathname: FINANCE_VENTAS, params: { estado: 'pendiente_vencida', todas_fechas: '1' } },
  })[clave];

/**
 * Unlike the labels above, this sentence includes its number.
 */
export const textoCorreosEnEspera = (n: number) =>
  n === 1 ? '1 correo espera decisión en la web' : `${n} correos esperan decisión en la web`;
