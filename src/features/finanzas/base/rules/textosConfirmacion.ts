/** What a write will do to the books, in the one sentence that its confirmation shows. */
import { euros, numeroAsiento } from '@/shared/format/dinero';
import { fechaCorta } from '@/shared/format/diasContables';
import { capitalizeFirst } from '@/shared/format/texto';

type Texto = string | null | undefined;

interface Factura {
  numero?: Texto;
  contacto?: Texto;
  importe: number;
}

/**
 * `||` and not `??`: a text of spaces trims to '', which has to become null for the fallbacks
 * below to apply. ' A-7 ' gives 'A-7' and ' ' gives null.
 */
const limpio = (texto: Texto) => texto?.trim() || null;

/**
 * Starts in lower case because it usually sits inside a sentence; textoCasar opens with it and
 * capitalises it.
 */
function laFactura({ numero, contacto }: Factura) {
  const quien = limpio(contacto);
  return `la factura ${limpio(numero) ?? 'sin número'}${quien ? ` de ${quien}` : ''}`;
}

/** "a, b y c". */
export const enumerar = (textos: readonly string[]) =>
  textos.length < 2 ? (textos[0] ?? '') : `${textos.slice(0, -1).join(', ')} y ${textos.at(-1)}`;

/**
 * `cargo` is taken out so that the rest passes on as a Factura. A charge pays the invoice,
 * anything else collects it.
 */
export const textoCasar = ({ cargo, ...factura }: Factura & { cargo: boolean }) =>
  `${capitalizeFirst(laFactura(factura))} quedará ${cargo ? 'pagada' : 'cobrada'} con este movimiento por ${euros(factura.importe)}.`;

/**
 * Names the entry by the best thing known: its concept, then the number of its asiento, then
 * `apunteId`, which is required and so closes the chain.
 */
export function textoConciliarApunte(apunte: {
  concepto?: Texto;
  asientoNumero?: Texto | number;
  apunteId: number;
  importe: number;
}) {
  const concepto = limpio(apunte.concepto);
  // A blank number has to come out falsy here: with ' ' and apunteId 9 the text says "el apunte
  // 9".
  const asiento = numeroAsiento(apunte.asientoNumero);
  const sinConcepto = asiento ? `el asiento nº ${asiento}` : `el apunte ${apunte.apunteId}`;
  const destino = concepto ? `«${concepto}»` : sinConcepto;
  // The sign is dropped: −12 reads 12,00 €.
  return `El movimiento quedará conciliado con ${destino} por ${euros(Math.abs(apunte.importe))}.`;
}

/**
 * Unlike textoConciliarApunte, this keeps the sign of the amount.
 */
export const textoDeshacerCasacion = ({ emitida, ...factura }: Factura & { emitida: boolean }) =>
  `Se anula el ${emitida ? 'cobro' : 'pago'} de ${laFactura(factura)} y el movimiento vuelve a quedar pendiente por ${euros(factura.importe)}.`;

export const textoAnularCobro = ({ importe, fecha }: { importe: number | null; fecha: Texto }) =>
  `Se anula el cobro de ${euros(importe)} del ${fechaCorta(fecha)} y la factura vuelve a quedar pendiente por ese importe.`;

export function textoEmitirVenta(venta: { total: number; cliente?: Texto; desdeMovimiento?: boolean }) {
  const cliente = limpio(venta.cliente);
  // Each ending brings its own joint, since "y" may only precede the last step.
  const final = venta.desdeMovimiento
    ? ', se contabilizará y quedará casada con el movimiento del banco'
    : ' y se contabilizará';
  return `La factura de ${euros(venta.total)}${cliente ? ` a ${cliente}` : ''} recibirá el siguiente número de la serie${final}.`;
}

export function textoEmitirRectificativa(rectificativa: {
  total: number;
  numeroOriginal?: Texto;
  numeroPrevisto?: Texto;
  devolverCobro?: boolean;
}) {
  const original = limpio(rectificativa.numeroOriginal) ?? 'la factura';
  const previsto = limpio(rectificativa.numeroPrevisto);
  const numero = previsto ? `el número ${previsto}` : 'el siguiente número de la serie';
  // The leading space belongs to the fragment, so nothing is left before the full stop without it.
  const devolucion = rectificativa.devolverCobro ? ' junto con la devolución del cobro' : '';
  return `La rectificativa de ${euros(rectificativa.total)} sobre ${original} saldrá con ${numero} y se contabilizará${devolucion}.`;
}

export const textoEnviarEmail = (destinatarios: readonly string[]) =>
  `Se enviará a ${enumerar(destinatarios)} con la factura en PDF.`;
