/*
 * Carries a correction from its first filling to its request: the form starts with negative lines,
 * is checked on each change of its data, and ends as a body. `parcial` has to be the same for the
 * check and for the body, since it decides whether lines are looked at and sent. The body is built
 * without checking anything, so `primero` must be null before it is used.
 */
import type { CuerpoRectificativa, PreviaRectificar } from '../services/rectificar';
import type { LineaVenta as LineaLeida, Venta } from '../services/registros';
import { lineaParaEnviar, type LineaVenta } from './lineaVenta';
import { textoMotivoNoRectificable } from './textoMotivoNoRectificable';
import { lineasRectificativa, validarMotivo } from './utilRectificativa';

export interface FormularioRectificativa {
  lineas: LineaVenta[];
  motivo: string;
  /** What was collected goes back to the client. */
  devolver: boolean;
  fechaDevolucion: string;
  /**
   * Null until an account is chosen, which matters only while `devolver` is set.
   */
  cuentaId: number | null;
}

export const rectificativaInicial = (
  negativas: LineaLeida[],
  originales: LineaLeida[],
  hoy: string,
): FormularioRectificativa => ({
  lineas: lineasRectificativa(negativas, originales),
  motivo: '',
  devolver: false,
  fechaDevolucion: hoy,
  cuentaId: null,
});

/**
 * The reason in the preview wins; the sale's own is read only when the preview has none and
 * `puede_rectificar` is not set.
 */
export const motivoNoRectificable = (previa: PreviaRectificar, venta: Venta) =>
  textoMotivoNoRectificable(previa.motivo_no_rectificable) ??
  (venta.puede_rectificar ? null : textoMotivoNoRectificable(venta.motivo_no_rectificable));

function errorLineaNegativa({ concepto, cantidad, precio }: LineaVenta): string | null {
  if (!concepto.trim()) return 'Falta el concepto';
  if (cantidad === null || precio === null) return 'Falta el importe';
  // Quantity and price may each have either sign, as only their product counts: -1 × 20 passes, 2
  // × 20 and 1 × 0 do not.
  return cantidad * precio >= 0 ? 'Una rectificativa resta: el importe debe ser negativo' : null;
}

/** Only a partial correction sends lines, so only its lines are checked: a whole invoice may hold a discount or a 0. */
export function erroresRectificativa(form: FormularioRectificativa, parcial: boolean) {
  // One entry for each line, null where nothing is wrong, so positions match those of the form.
  const porLinea = form.lineas.map((linea) => (parcial ? errorLineaNegativa(linea) : null));
  const motivo = validarMotivo(form.motivo);
  const sinLineas = form.lineas.length === 0 ? 'Deja al menos una línea' : null;
  const lineas = sinLineas ?? (porLinea.some(Boolean) ? 'Revisa las líneas marcadas' : null);
  const cuenta = form.devolver && form.cuentaId === null ? 'Elige la cuenta bancaria de la devolución' : null;
  // `primero` is the one message to show first: the reason, then the lines, then the account.
  return { motivo, sinLineas, porLinea, cuenta, primero: motivo ?? lineas ?? cuenta };
}

/** A total correction sends no lines: the platform builds it from the original, to the cent. */
export const cuerpoRectificativa = (
  form: FormularioRectificativa,
  parcial: boolean,
): CuerpoRectificativa => ({
  motivo: form.motivo.trim(),
  ...(parcial && { lineas: form.lineas.map(lineaParaEnviar) }),
  ...(form.devolver &&
    form.cuentaId !== null && {
      devolver_cobro: { fecha: form.fechaDevolucion, banco_cuenta_id: form.cuentaId },
    }),
});
