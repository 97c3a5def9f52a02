import { IVA_DEFECTO } from '@/shared/format/importes';

/** A purchase line while it is edited, in a review or in a purchase entered by hand. */
export interface LineaFormulario {
  /** Tells the lines apart on screen; never sent. */
  key: string;
  concepto: string;
  base: number | null;
  iva_pct: number | null;
  retencion_pct: number | null;
  /** None stands for the account of the invoice's header. */
  cuenta_codigo: string | null;
}

/** The rates offered as chips. Any other is typed. */
export const IVAS = [0, 4, 10, 21];

const RE_CUENTA = /^\d{3,10}$/;

export const cuentaValida = (codigo: string | null) => !codigo || RE_CUENTA.test(codigo.trim());

let claves = 0;

/** An empty line at the general rate, but for the fields given. */
export const lineaNueva = (campos: Partial<Omit<LineaFormulario, 'key'>> = {}): LineaFormulario => ({
  key: `l${claves++}`,
  concepto: '',
  base: null,
  iva_pct: IVA_DEFECTO,
  retencion_pct: 0,
  cuenta_codigo: null,
  ...campos,
});

/** A blank withholding is 0: null is a text that is no number, which must not be sent as none. */
export const lineasCompletas = (lineas: LineaFormulario[]) =>
  lineas.length > 0 &&
  lineas.every(
    ({ base, iva_pct, retencion_pct, cuenta_codigo }) =>
      base !== null && iva_pct !== null && retencion_pct !== null && cuentaValida(cuenta_codigo),
  );

/** A line as it is sent. */
export const lineaDeCuerpo = (linea: LineaFormulario) => ({
  concepto: linea.concepto.trim() || 'Sin concepto',
  base: linea.base ?? 0,
  iva_pct: linea.iva_pct ?? 0,
  retencion_pct: linea.retencion_pct ?? 0,
  cuenta_codigo: linea.cuenta_codigo?.trim() || null,
});
