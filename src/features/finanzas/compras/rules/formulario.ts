import { IVA_DEFECTO } from '@/shared/format/importes';

import type { ProveedorRef } from '../services/proveedores';
import type { Recibida } from '../services/registros';
import { lineaDeCuerpo, type LineaFormulario, lineaNueva } from './lineas';
import { proveedorDeCuerpo } from './proveedor';

/** A received invoice under review. Days are YYYY-MM-DD, or empty. */
export interface FormularioRecibida {
  proveedor: ProveedorRef | null;
  numero: string;
  fecha: string;
  vencimiento: string;
  /** Its VAT goes to the quarter of this day. */
  fechaRegistro: string;
  lineas: LineaFormulario[];
  notas: string;
  /** Of the document; the lines may miss it. */
  total: number | null;
  totalEditado: boolean;
}

/** The form with the name and the NIF that its supplier has in the record: they are corrected on the supplier's card. */
export function conProveedorDe(form: FormularioRecibida, { contacto }: Recibida): FormularioRecibida {
  const { proveedor } = form;
  if (!contacto?.id || proveedor?.contacto_id !== contacto.id) return form;
  return { ...form, proveedor: { ...proveedor, nombre: contacto.nombre ?? '', nif: contacto.nif } };
}

export function formularioDesde(recibida: Recibida): FormularioRecibida {
  const { contacto, propuesta } = recibida;
  const lineas = recibida.lineas.map(({ concepto, base, exenta, iva_pct, retencion_pct, cuenta_codigo }) =>
    lineaNueva({
      concepto: concepto ?? '',
      base,
      iva_pct: exenta ? 0 : iva_pct,
      retencion_pct,
      cuenta_codigo,
    }),
  );
  return {
    proveedor: contacto?.id
      ? { contacto_id: contacto.id, cuenta_codigo: null, nombre: contacto.nombre ?? '', nif: contacto.nif }
      : null,
    numero: recibida.numero ?? '',
    fecha: recibida.fecha ?? '',
    vencimiento: recibida.vencimiento ?? '',
    fechaRegistro: recibida.fecha_registro ?? recibida.fecha ?? '',
    lineas: lineas.length > 0 ? lineas : [lineaNueva({ cuenta_codigo: propuesta?.cuenta_sugerida ?? null })],
    notas: recibida.notas ?? '',
    total: recibida.total,
    totalEditado: false,
  };
}

export function cuerpoPatch(form: FormularioRecibida) {
  const proveedor = proveedorDeCuerpo(form.proveedor);
  return {
    numero: form.numero.trim() || null,
    fecha: form.fecha || null,
    vencimiento: form.vencimiento || null,
    fecha_registro: form.fechaRegistro || null,
    lineas: form.lineas.map(lineaDeCuerpo),
    notas: form.notas.trim() || null,
    ...(proveedor ? { proveedor } : {}),
    // A total that was read from the document is never sent back.
    ...(form.totalEditado && form.total !== null ? { total: form.total } : {}),
  };
}

type Fechas = Pick<FormularioRecibida, 'fecha' | 'vencimiento' | 'fechaRegistro'>;

/** The dates once the invoice's own is `fecha`: neither of the others lies before it, and an untouched registration follows. */
export function conFecha({ fecha: anterior, vencimiento, fechaRegistro }: Fechas, fecha: string): Fechas {
  return {
    fecha,
    vencimiento: vencimiento && vencimiento < fecha ? fecha : vencimiento,
    fechaRegistro: fechaRegistro === anterior || fechaRegistro < fecha ? fecha : fechaRegistro,
  };
}

/** The lines and a further one, with the rate of the last and the account of the first. */
export const anadirLinea = (lineas: LineaFormulario[], cuentaSugerida: string | null = null) => [
  ...lineas,
  lineaNueva({
    iva_pct: lineas.at(-1)?.iva_pct ?? IVA_DEFECTO,
    cuenta_codigo: lineas[0]?.cuenta_codigo ?? cuentaSugerida,
  }),
];

/** The platform found nothing readable in the document. */
export const lecturaFallida = ({ propuesta, numero, contacto, lineas, total }: Recibida) =>
  propuesta?.confianza === 0 || (!numero && !contacto?.nombre && lineas.length === 0 && total === null);

export const trimestreDe = (dia: string) => Math.floor((Number(dia.slice(5, 7)) - 1) / 3) + 1;
