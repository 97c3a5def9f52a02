import { centimos } from './importes';
import type { Linea, Sociedad } from './modelo';
import { rechazar } from './ruta';

const esTipo = (pct: unknown) => typeof pct === 'number' && pct >= 0 && pct <= 100;

/** The lines of a purchase as they were sent, each on an account of the company's chart or on none. */
export function lineasDe({ plan }: Sociedad, lineas: any): Linea[] {
  if (!Array.isArray(lineas) || lineas.length === 0) rechazar(400, 'lineas_invalidas');
  return lineas.map(({ concepto, base, iva_pct, retencion_pct = 0, cuenta_codigo = null }, i) => {
    if (!concepto || Number.isNaN(centimos(base)) || !esTipo(iva_pct) || !esTipo(retencion_pct))
      rechazar(400, 'lineas_invalidas', { detalle: `la línea ${i + 1} tiene un valor que no es válido.` });
    if (cuenta_codigo !== null && !plan.some(({ codigo }) => codigo === cuenta_codigo))
      rechazar(400, 'cuenta_invalida');
    return {
      concepto,
      base: centimos(base),
      ivaPct: iva_pct,
      retencionPct: retencion_pct,
      cuenta: cuenta_codigo,
    };
  });
}
