/*
 * Turns a received invoice, a purchase or a sale into the texts of its list row, one of them a
 * full spoken sentence. Missing fields get a fallback, so a half-read document still makes a row.
 */
import { euros } from '@/shared/format/dinero';
import { fechaCorta } from '@/shared/format/diasContables';
import { juntar } from '@/shared/format/texto';

type OtraSociedad = { empresa_sugerida?: string | { nombre?: string | null } | null } | null;

/** What a row reads of a received invoice, a purchase or a sale. */
export interface DocumentoDeFila {
  contacto?: { nombre?: string | null } | null;
  numero?: string | null;
  fecha?: string | null;
  total?: number | null;
  pendiente?: number | null;
  estado?: string | null;
  estado_revision?: string | null;
  tipo?: string | null;
  posible_duplicada?: boolean | object | null;
  otra_sociedad?: OtraSociedad;
}

/** The company to which an invoice seems to be addressed. The platform gives a name or a record. */
export function nombreOtraSociedad(otra: OtraSociedad | undefined) {
  const sugerida = otra?.empresa_sugerida;
  return typeof sugerida === 'string' ? sugerida : (sugerida?.nombre ?? null);
}

export function filaDocumento(doc: DocumentoDeFila, sinContacto: string) {
  const nombre = doc.contacto?.nombre?.trim() || sinContacto;
  const rectificativa = doc.tipo === 'rectificativa';
  // A validated review gives way to the payment state; any other review state is shown in its
  // place.
  const revision = doc.estado_revision === 'validada' ? null : doc.estado_revision;
  // A credit note without a number reads just 'Rectificativa', not 'Sin número'.
  const numero = rectificativa ? juntar(' ', 'Rectificativa', doc.numero) : doc.numero || 'Sin número';
  const total = euros(doc.total);
  const pendiente = doc.pendiente ?? 0;
  // Only a partly settled document says what is left: 4 of 10 gives 'quedan 4,00 €', while 10 of
  // 10 gives nothing. The absolute value lets negative amounts through, and 0.004 leaves out
  // remainders below half a cent.
  const aMedias = !revision && Math.abs(pendiente) > 0.004 && pendiente !== doc.total;
  return {
    nombre,
    rectificativa,
    total,
    estado: revision || doc.estado,
    detalle: `${numero} · ${fechaCorta(doc.fecha)}`,
    quedan: aMedias ? `quedan ${euros(pendiente)}` : null,
    hablado: `${rectificativa ? 'Rectificativa ' : ''}${nombre}, ${doc.numero || 'sin número'}, ${total}`,
  };
}
