import { centimos, contabilizado, pendienteDe, totalDe } from './importes';
import {
  CUENTA_ADMINISTRADOR,
  type Documento,
  nuevoAsiento,
  nuevoId,
  type Pago,
  type Sociedad,
} from './modelo';
import { buscar, exigirAbierto, rechazar } from './ruta';

/** 1 when settling it brings money in, -1 when it takes money out. */
export const sentidoDe = (documento: Documento) =>
  (documento.lado === 'emitida') === totalDe(documento) >= 0 ? 1 : -1;

export const cuentaAdministrador = ({ plan }: Sociedad) =>
  plan.find(({ codigo }) => codigo === CUENTA_ADMINISTRADOR) ?? null;

/** Books a payment without judging it. One made by hand on a bank account leaves a free journal line there. */
export function anotarPago(sociedad: Sociedad, documento: Documento, datos: Omit<Pago, 'id' | 'asiento'>) {
  const pago: Pago = { ...datos, id: nuevoId(sociedad), asiento: nuevoAsiento(sociedad) };
  documento.pagos.push(pago);
  if (pago.movimientoId === null && pago.cuenta !== 'administrador')
    sociedad.apuntes.push({
      id: nuevoId(sociedad),
      cuentaId: pago.cuenta,
      fecha: pago.fecha,
      concepto: `${documento.lado === 'emitida' ? 'Cobro' : 'Pago'} de la factura ${documento.numero ?? documento.id}`,
      importe: sentidoDe(documento) * pago.importe,
      asiento: pago.asiento,
      movimientoId: null,
      pagoId: pago.id,
    });
  return pago;
}

interface CuerpoPago {
  importe?: unknown;
  fecha?: unknown;
  banco_cuenta_id?: unknown;
  cuenta?: unknown;
}

function cuentaDe(sociedad: Sociedad, cuerpo: CuerpoPago) {
  if (cuerpo.cuenta !== 'administrador') return buscar(sociedad.bancos, cuerpo.banco_cuenta_id).id;
  return cuentaAdministrador(sociedad) ? 'administrador' : rechazar(409, 'cuenta_administrador_ausente');
}

/** Judges and books the body of a payment or a collection. It knows no key: sent twice, it is booked twice. */
export function registrarPago(sociedad: Sociedad, documento: Documento, cuerpo: CuerpoPago) {
  const { fecha } = cuerpo;
  const pendiente = Math.abs(pendienteDe(documento));
  const importe = cuerpo.importe === undefined ? pendiente : centimos(cuerpo.importe);
  if (!contabilizado(documento)) rechazar(409, 'no_cobrable');
  if (pendiente === 0) rechazar(409, documento.lado === 'emitida' ? 'ya_cobrada' : 'ya_pagada');
  if (!(importe > 0 && importe <= pendiente)) rechazar(400, 'importe_invalido');
  if (typeof fecha !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(fecha)) rechazar(400, 'body_invalido');
  exigirAbierto(sociedad, fecha);
  const cuenta = cuentaDe(sociedad, cuerpo);
  return anotarPago(sociedad, documento, { fecha, importe, cuenta, movimientoId: null });
}

/** Takes back a payment made by hand. One that a bank's movement stands on is undone from there. */
export function anularPago(sociedad: Sociedad, documento: Documento, pagoId: unknown) {
  const pago = buscar(documento.pagos, pagoId);
  const apunte = sociedad.apuntes.find((uno) => uno.pagoId === pago.id);
  if (pago.movimientoId ?? apunte?.movimientoId) rechazar(409, 'casado_con_banco');
  exigirAbierto(sociedad, pago.fecha);
  documento.pagos = documento.pagos.filter((uno) => uno !== pago);
  sociedad.apuntes = sociedad.apuntes.filter((uno) => uno !== apunte);
}
