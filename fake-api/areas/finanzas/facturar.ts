import { centimos } from './importes';
import { type Emitida, type Linea, nuevoAsiento, nuevoId, type Sociedad } from './modelo';
import { exigirAbierto, rechazar } from './ruta';

const IVAS = [0, 4, 10, 21];
const INGRESO_POR_DEFECTO = '7050000';

/** Each income account of the plan is a category. */
export const categoriasDe = ({ plan }: Sociedad) => plan.filter(({ codigo }) => codigo.startsWith('7'));

/** Judges the lines of a body. Each `base` is taken as sent; `signo` is the one that it must have. */
export function leerLineas(sociedad: Sociedad, lineas: unknown, signo: 1 | -1): Linea[] {
  if (!Array.isArray(lineas) || lineas.length === 0) rechazar(400, 'lineas_invalidas');
  return lineas.map((linea, i) => {
    const mal = (que: string) => rechazar(400, 'lineas_invalidas', { detalle: `línea ${i + 1}, ${que}` });
    const { concepto, cantidad, iva_pct: ivaPct, categoria } = linea;
    const base = centimos(linea.base);
    const cuenta = categoriasDe(sociedad).find(({ nombre }) => nombre === categoria)?.codigo;
    if (typeof concepto !== 'string' || !concepto || concepto.length > 200) mal('concepto no válido');
    if (!(base * signo > 0)) mal('importe no válido');
    if (!IVAS.includes(ivaPct)) mal('tipo de IVA no válido');
    if (categoria && !cuenta) mal('categoría desconocida');
    return {
      concepto,
      cantidad,
      precio: centimos(linea.precio),
      base,
      ivaPct,
      exenta: linea.exenta === true,
      retencionPct: sociedad.emisora?.tipoFiscal === 'fisica' ? sociedad.emisora.irpfPct : 0,
      categoria,
      cuenta: cuenta ?? INGRESO_POR_DEFECTO,
    };
  });
}

/** Invoices and corrective ones each have a series a year. */
export function serieDe({ emitidas }: Sociedad, tipo: Emitida['tipo'], fecha: string) {
  const serie = `${tipo === 'factura' ? 'F' : 'R'}${fecha.slice(0, 4)}`;
  const anteriores = emitidas.filter(({ numero }) => numero?.startsWith(`${serie}-`));
  return { serie, anteriores, siguiente: `${serie}-${String(anteriores.length + 1).padStart(3, '0')}` };
}

/** An invoice that could be issued as it is. It has no number and is in no book. */
export function borrador(
  sociedad: Sociedad,
  datos: Pick<Emitida, 'tipo' | 'fecha' | 'terceroId' | 'lineas' | 'rectificaA'>,
): Emitida {
  exigirAbierto(sociedad, datos.fecha);
  const { anteriores } = serieDe(sociedad, datos.tipo, datos.fecha);
  if (anteriores.some(({ fecha }) => fecha > datos.fecha)) rechazar(409, 'correlatividad');
  return {
    ...datos,
    id: nuevoId(sociedad),
    lado: 'emitida',
    numero: null,
    vencimiento: null,
    pagos: [],
    asiento: null,
  };
}

/** Numbers and posts a draft. */
export function expedir(sociedad: Sociedad, venta: Emitida) {
  venta.numero = serieDe(sociedad, venta.tipo, venta.fecha).siguiente;
  venta.asiento = nuevoAsiento(sociedad);
  sociedad.emitidas.push(venta);
}
