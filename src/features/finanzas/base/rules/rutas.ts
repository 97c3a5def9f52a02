/** Every way from one accounting screen to another. */
import type { Href } from 'expo-router';

import { esCifra } from '@/shared/format/importes';
import type { Rango } from '@/shared/format/periodos';

/**
 * The literal types matter: conQuery carries the path into its return type, which must fit Href.
 */
export const FINANCE_COMPRAS = '/(app)/(finance)/(tabs)/compras' as const;
export const FINANCE_COMPRA_NUEVA = '/(app)/(finance)/compra/nueva' as const;
export const FINANCE_BANDEJA = '/(app)/(finance)/bandeja' as const;
export const FINANCE_ESCANER = '/(app)/(finance)/escaner' as const;
export const FINANCE_VENTAS = '/(app)/(finance)/(tabs)/ventas' as const;
export const FINANCE_VENTA_NUEVA = '/(app)/(finance)/venta/nueva' as const;
export const FINANCE_BANCOS = '/(app)/(finance)/bancos' as const;

type Query = Record<string, string | number | null | undefined>;

/** A parameter without a value is left out. */
function conQuery<Base extends string>(base: Base, query: Query): Base | `${Base}?${string}` {
  // Only null, undefined and the empty string are dropped; a 0 stays. Blanks become '+' after
  // encoding, when a real plus is already %2B, so the two cannot be confused.
  const pares = Object.entries(query).flatMap(([nombre, valor]) =>
    (valor ?? '') === '' ? [] : `${nombre}=${encodeURIComponent(String(valor)).replace(/%20/g, '+')}`,
  );
  // With no parameter left the path stays bare, without a trailing question mark.
  return pares.length > 0 ? `${base}?${pares.join('&')}` : base;
}

/**
 * Without an origin this is the plain scanner path.
 */
export const rutaEscaner = (origen?: 'escaner' | 'galeria' | 'pdf'): Href =>
  conQuery(FINANCE_ESCANER, { origen });
export const rutaCompra = (id: number): Href => `/(app)/(finance)/compra/${id}`;
export const rutaRevision = (id: number): Href => `/(app)/(finance)/recibida/${id}`;
export const rutaVenta = (id: number): Href => `/(app)/(finance)/venta/${id}`;
export const rutaEmailVenta = (id: number): Href => `/(app)/(finance)/venta/${id}/email`;
export const rutaRectificarVenta = (id: number): Href => `/(app)/(finance)/venta/${id}/rectificar`;
export const rutaContactoFinance = (id: number): Href => `/(app)/(finance)/tercero/${id}`;
export const rutaMovimiento = (id: number): Href => `/(app)/(finance)/movimiento/${id}`;
/**
 * The state is optional: without it the account opens with no filter in its address.
 */
export const rutaBanco = (id: number, estado?: string): Href =>
  conQuery(`/(app)/(finance)/banco/${id}` as const, { estado });

/** One that has been posted is a purchase by now. */
export const rutaFilaRecibida = (recibida: { id: number; estado_revision: string | null }) =>
  recibida.estado_revision === 'validada' ? rutaCompra(recibida.id) : rutaRevision(recibida.id);

/**
 * The bank movement from which a new purchase or invoice is started. Only its id is required; the
 * rest prefills the form where it is known.
 */
interface MovimientoSinDocumento {
  banco_mov_id: number;
  fecha?: string | null;
  /** What the new document has to cover, without a sign. */
  importe?: number | null;
  concepto?: string | null;
}

/**
 * These parameter names are the ones prellenadoDesdeMovimiento reads, so a rename has to be made
 * in both places. An amount that esCifra refuses is sent as null, which conQuery leaves out.
 */
const conParamsDeMovimiento = <Base extends string>(base: Base, movimiento: MovimientoSinDocumento) =>
  conQuery(base, {
    banco_mov_id: movimiento.banco_mov_id,
    fecha: movimiento.fecha,
    importe: esCifra(movimiento.importe) ? movimiento.importe : null,
    concepto: movimiento.concepto,
  });

export const rutaCompraNuevaDesdeMovimiento = (movimiento: MovimientoSinDocumento): Href =>
  conParamsDeMovimiento(FINANCE_COMPRA_NUEVA, movimiento);

export const rutaVentaNuevaDesdeMovimiento = (movimiento: MovimientoSinDocumento): Href =>
  conParamsDeMovimiento(FINANCE_VENTA_NUEVA, movimiento);

/**
 * The parameters that each figure of a contact adds to the sales list. What was invoiced needs no
 * filter; what is pending uses the same state as the counter of overdue collections.
 */
const VENTAS = { facturado: {}, cobrado: { estado: 'pagada' }, pendiente: { estado: 'pendiente_vencida' } };
/**
 * Purchases filter by other names than sales: paid ones go by pago and not by estado, and pending
 * ones by the flag pendiente_pago.
 */
const COMPRAS = { facturado: {}, pagado: { pago: 'pagadas' }, pendiente: { pendiente_pago: 1 } };

/**
 * The figure tapped becomes the filter of the list: contact 12 with 'cobrado' gives
 * tercero=12&estado=pagada, followed by the two dates. Without a range both dates are undefined
 * and drop out of the address.
 */
export const rutaVentasDeTercero = (
  tercero: number,
  filtro: keyof typeof VENTAS,
  rango?: Rango | null,
): Href => conQuery(FINANCE_VENTAS, { tercero, ...VENTAS[filtro], desde: rango?.desde, hasta: rango?.hasta });

/**
 * The same for purchases: contact 12 with 'pendiente' and no range gives
 * tercero=12&pendiente_pago=1.
 */
export const rutaComprasDeTercero = (
  tercero: number,
  filtro: keyof typeof COMPRAS,
  rango?: Rango | null,
): Href =>
  conQuery(FINANCE_COMPRAS, { tercero, ...COMPRAS[filtro], desde: rango?.desde, hasta: rango?.hasta });
