/*
 * Decides which buttons a document's detail shows. The document's state first gives the actions it
 * would allow, whether or not the user may write; only then does `disponible` let them through or
 * hold them back. Keeping the two steps apart lets the result tell "nothing to do here" from "not
 * possible now".
 */
import { hayImporte } from '@/shared/format/importes';

import { admiteCobro } from './estadoCobro';

export const MOTIVO_NO_EDITAR_PAGADA = 'Tiene pagos registrados: deshaz el pago para poder editarla.';

type Importe = number | null | undefined;

export type EstadoDoc =
  | { tipo: 'venta'; estado: string; pendiente: Importe; puedeRectificar: boolean }
  | { tipo: 'compra'; estado: string; estadoRevision: string | null; pendiente: Importe; pagado?: Importe }
  | { tipo: 'movimiento'; restante: Importe; casaciones: number; conciliadoApuntes: boolean };

/**
 * The base of every result: an action that a document type does not mention comes out as false,
 * not undefined.
 */
const NINGUNA = {
  registrarCobro: false,
  anularCobro: false,
  enviarEmail: false,
  rectificar: false,
  registrarPago: false,
  adjuntar: false,
  editar: false,
  emparejar: false,
  buscarDocumento: false,
  nuevoDocumento: false,
  deshacerCasacion: false,
  deshacerConciliacion: false,
};

function accionesDe(doc: EstadoDoc, puedeFacturar: boolean): Partial<typeof NINGUNA> {
  if (doc.tipo === 'movimiento') {
    const queda = hayImporte(doc.restante);
    // Matches are undone before the reconciliation: with `casaciones` at 2 only `deshacerCasacion`
    // is offered, and `deshacerConciliacion` has to wait until the count is 0.
    return {
      emparejar: queda,
      buscarDocumento: queda,
      nuevoDocumento: queda,
      deshacerCasacion: doc.casaciones > 0,
      deshacerConciliacion: doc.conciliadoApuntes && doc.casaciones === 0,
    };
  }
  const seDebe = admiteCobro(doc.estado) && hayImporte(doc.pendiente);
  if (doc.tipo === 'venta')
    return {
      registrarCobro: seDebe,
      anularCobro: true,
      enviarEmail: true,
      rectificar: puedeFacturar && doc.puedeRectificar,
    };
  // Until its review state is "validada", a purchase offers nothing, not even attaching a file.
  const contabilizada = doc.estadoRevision === 'validada';
  return {
    adjuntar: contabilizada,
    registrarPago: contabilizada && seDebe,
    editar: contabilizada && doc.estado !== 'anulada',
  };
}

interface Situacion {
  /** Whether the user may write now. */
  disponible: boolean;
  puedeFacturar?: boolean;
  estadoDoc: EstadoDoc;
}

/** What the detail of a sale, a purchase or a bank movement offers. */
export function accionesPermitidas({ disponible, puedeFacturar = false, estadoDoc }: Situacion) {
  const posibles = accionesDe(estadoDoc, puedeFacturar);
  const acciones = { ...NINGUNA, ...(disponible ? posibles : null) };
  // Payments do not turn `editar` off. It stays true beside a reason, so a caller must look at
  // `motivoNoEditar` too.
  const conPagos = estadoDoc.tipo === 'compra' && hayImporte(estadoDoc.pagado);
  return {
    ...acciones,
    /** It would offer some: the screen says why it does not. */
    hayAccionesBloqueadas: !disponible && Object.values(posibles).includes(true),
    /** Editing is then shown switched off, with this below it. */
    motivoNoEditar: acciones.editar && conPagos ? MOTIVO_NO_EDITAR_PAGADA : null,
  };
}
