import { contabilizado, euros, pendienteDe, sumar } from './importes';
import type { Documento, Movimiento, Sociedad } from './modelo';
import { anotarPago, sentidoDe } from './pagos';
import { buscar, exigirAbierto, rechazar } from './ruta';

const TOLERANCIA = 1;
const TOPE_DIFERENCIA = 5000;

export const casacionesDe = ({ recibidas, emitidas }: Sociedad, { id }: Movimiento) =>
  [...recibidas, ...emitidas].flatMap((documento) =>
    documento.pagos.filter((pago) => pago.movimientoId === id).map((pago) => ({ documento, pago })),
  );

export const apunteDe = ({ apuntes }: Sociedad, { id }: Movimiento) =>
  apuntes.find(({ movimientoId }) => movimientoId === id);

/** What is left to settle of a movement, without its sign. */
export function restanteDe(sociedad: Sociedad, movimiento: Movimiento) {
  if (apunteDe(sociedad, movimiento)) return 0;
  const casado = sumar(casacionesDe(sociedad, movimiento), ({ pago }) => pago.importe);
  return Math.abs(movimiento.importe) - casado - (movimiento.ajuste?.importe ?? 0);
}

export const porConciliar = (sociedad: Sociedad) =>
  sociedad.movimientos.filter((movimiento) => restanteDe(sociedad, movimiento) > 0);

const ladoDe = ({ importe }: Movimiento) => (importe < 0 ? 'recibida' : 'emitida');

/** Whether a movement could settle some of it. */
export const casable = (documento: Documento, movimiento: Movimiento) =>
  contabilizado(documento) &&
  pendienteDe(documento) !== 0 &&
  documento.lado === ladoDe(movimiento) &&
  sentidoDe(documento) === Math.sign(movimiento.importe);

export interface Partida {
  documento: Documento;
  importe: number;
}

/** What is left of a movement that may still be written to. */
export function exigirRestante(sociedad: Sociedad, movimiento: Movimiento) {
  const restante = restanteDe(sociedad, movimiento);
  if (restante <= 0) rechazar(409, 'ya_conciliado');
  exigirAbierto(sociedad, movimiento.fecha);
  return restante;
}

/** Refuses what cannot be matched, and gives what the match would leave uncovered. */
function juzgar(sociedad: Sociedad, movimiento: Movimiento, partidas: Partida[]) {
  const restante = exigirRestante(sociedad, movimiento);
  for (const { documento, importe } of partidas) {
    if (documento.lado !== ladoDe(movimiento)) rechazar(400, 'lado_incorrecto');
    if (!casable(documento, movimiento)) rechazar(409, 'documento_no_disponible');
    if (!(importe > 0 && importe <= Math.abs(pendienteDe(documento)))) rechazar(400, 'importe_invalido');
  }
  const falta = restante - sumar(partidas, ({ importe }) => importe);
  if (falta < -TOLERANCIA) rechazar(409, 'excede_restante');
  return falta;
}

function anotar(sociedad: Sociedad, { id, fecha, cuentaId }: Movimiento, { documento, importe }: Partida) {
  anotarPago(sociedad, documento, { fecha, importe, cuenta: cuentaId, movimientoId: id });
}

/** Settles all that is left of a movement: a cent either way is rounding, more needs a reason. */
export function casar(sociedad: Sociedad, movimiento: Movimiento, partidas: Partida[], motivo?: string) {
  const falta = juzgar(sociedad, movimiento, partidas);
  const diferencia = { diferencia: euros(falta) };
  if (falta > TOPE_DIFERENCIA + TOLERANCIA) rechazar(409, 'diferencia_excesiva', diferencia);
  if (falta > TOLERANCIA && !motivo) rechazar(409, 'diferencia', diferencia);
  for (const partida of partidas) anotar(sociedad, movimiento, partida);
  if (falta !== 0) movimiento.ajuste = { importe: falta, motivo: motivo ?? 'Redondeo' };
}

/**
 * Matches a document that is born from a movement (`banco_mov_id`), as far as both reach.
 * It may refuse: call it before the document joins the books.
 */
export function casarNuevo(sociedad: Sociedad, documento: Documento, movimientoId: unknown) {
  const movimiento = buscar(sociedad.movimientos, movimientoId);
  const importe = Math.min(Math.abs(pendienteDe(documento)), restanteDe(sociedad, movimiento));
  const partida = { documento, importe };
  if (juzgar(sociedad, movimiento, [partida]) <= TOLERANCIA) casar(sociedad, movimiento, [partida]);
  else anotar(sociedad, movimiento, partida);
}
