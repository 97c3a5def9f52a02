import type { ClienteVenta } from '../services/clientes';
import type { CuerpoEmision } from '../services/emision';
import { errorLinea, lineaParaEnviar, type LineaVenta, lineaVentaVacia } from './lineaVenta';

export interface FormularioVenta {
  cliente: Pick<ClienteVenta, 'id' | 'nombre' | 'nif'> | null;
  fecha: string;
  lineas: LineaVenta[];
}

/** Empty, or with the day and the line of the bank credit that the invoice is born from. */
export function formularioInicial(
  origen: { fecha: string | null; lineas: { concepto: string; base: number; iva_pct: number }[] },
  hoy: string,
): FormularioVenta {
  const [abono] = origen.lineas;
  const linea = {
    ...lineaVentaVacia(abono?.iva_pct),
    concepto: abono?.concepto ?? '',
    precio: abono?.base ?? null,
  };
  return { cliente: null, fecha: origen.fecha ?? hoy, lineas: [linea] };
}

interface ErroresVenta {
  cliente?: string;
  fecha?: string;
  sinLineas?: string;
  /** By the line's position. */
  lineas: Record<number, string>;
}

export function validarFormularioVenta({ cliente, fecha, lineas }: FormularioVenta) {
  const errores: ErroresVenta = { lineas: {} };
  if (!cliente) errores.cliente = 'Este campo es obligatorio';
  if (!/^\d{4}-\d{2}-\d{2}$/.test(fecha)) errores.fecha = 'Falta la fecha de emisión';
  if (lineas.length === 0) errores.sinLineas = 'Añade al menos una línea';
  lineas.forEach((linea, indice) => {
    const error = errorLinea(linea);
    if (error) errores.lineas[indice] = error;
  });
  const ok = !errores.cliente && !errores.fecha && !errores.sinLineas && !Object.keys(errores.lineas).length;
  return { ok, errores };
}

/** What both an issue and its preview send; null for a form that does not pass. */
export function cuerpoEmision(form: FormularioVenta, bancoMovId: number | null = null): CuerpoEmision | null {
  if (!form.cliente || !validarFormularioVenta(form).ok) return null;
  return {
    contacto_facturacion_id: form.cliente.id,
    fecha_emision: form.fecha,
    lineas: form.lineas.map(lineaParaEnviar),
    ...(bancoMovId !== null && { banco_mov_id: bancoMovId }),
  };
}
