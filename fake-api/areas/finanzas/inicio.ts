/*
 * Answers the home panel with figures worked out from the books on each request; nothing is
 * stored. The period of the query bounds the result and its comparison with a year before, while
 * the pending counts and the twelve months look at the books as they stand today. Sums stay in
 * cents until the answer is built.
 */
import { ok } from '../../http';
import { porConciliar } from './casaciones';
import { baseDe, compras, delMes, doceMeses, entre, euros, pendienteDe, vencido, ventas } from './importes';
import type { Libros, Sociedad } from './modelo';
import { rangoPedido } from './periodo';
import type { Ruta } from './ruta';

/** Only for comparing: a 29 February that does not exist still sorts in its place. */
const unAnioAntes = (dia: string) => `${Number(dia.slice(0, 4)) - 1}${dia.slice(4)}`;

function cifras(sociedad: Sociedad, desde: string, hasta: string) {
  // Credit notes have a negative base and so lower the sum. A purchase without a date falls out,
  // because it compares as lower than desde.
  const ingresos = baseDe(entre(ventas(sociedad), desde, hasta));
  const gastos = baseDe(entre(compras(sociedad), desde, hasta));
  return { ingresos, gastos, resultado: ingresos - gastos };
}

/** The home panel. Only its result follows the period. */
export function inicio(ruta: Ruta, libros: Libros) {
  ruta('GET', '/inicio', (sociedad, { query }) => {
    const hoy = libros.hoy();
    const { desde, hasta } = rangoPedido(query, hoy);
    const { ingresos, gastos, resultado } = cifras(sociedad, desde, hasta);
    const anterior = cifras(sociedad, unAnioAntes(desde), unAnioAntes(hasta)).resultado;
    // The variation keeps one decimal and is null when there is nothing to divide by. From 20000
    // to 25000 cents it is 5000 * 1000 / 20000 = 250, so 25. Dividing by the absolute value keeps
    // the sign meaningful after a loss: from -20000 to -10000 gives 50, an improvement.
    return ok({
      desde,
      hasta,
      kpi: {
        ingresos: euros(ingresos),
        gastos: euros(gastos),
        resultado: euros(resultado),
        variacion_pct:
          anterior === 0 ? null : Math.round(((resultado - anterior) * 1000) / Math.abs(anterior)) / 10,
      },
      pendientes: {
        por_revisar: sociedad.recibidas.filter(({ revision }) => revision === 'propuesta').length,
        por_conciliar: porConciliar(sociedad).length,
        por_pagar: compras(sociedad).filter((compra) => pendienteDe(compra) !== 0).length,
        cobros_vencidos: ventas(sociedad).filter((venta) => vencido(venta, hoy)).length,
        correos_en_espera: sociedad.correosEnEspera,
      },
      meses: doceMeses(hoy).map((mes) => ({
        mes,
        ingresos: euros(baseDe(delMes(ventas(sociedad), mes))),
        gastos: euros(baseDe(delMes(compras(sociedad), mes))),
      })),
    });
  });
}
