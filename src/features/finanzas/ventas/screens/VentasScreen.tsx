/*
 * Lists the sales with their filters, a summary and the way to a new invoice. The filters feed the
 * list query alone; the summary is asked without them, so narrowing the list does not change its
 * figures. Both queries share one reload, and the frame receives them whole along with the values
 * taken from them.
 */
import {
  DocumentoRow,
  FINANCE_VENTA_NUEVA,
  MarcoDocumentos,
  rutaVenta,
  TEXTOS_ERROR,
  useFiltrosDocumentos,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { useAhora } from '@/shared/hooks/useAhora';
import { useIr } from '@/shared/navigation/useIr';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { BotonNuevaFactura } from '../components/lista/BotonNuevaFactura';
import { useResumenVentas, useVentas } from '../queries';
import { estadoDeVenta } from '../rules/estadoDeVenta';
import { FILTROS_VENTAS, tituloSinVentas } from '../rules/filtrosVentas';

/** What the company has invoiced, and who still owes. */
export function VentasScreen() {
  const ir = useIr();
  // Passed to `estadoDeVenta` for each row, so the state shown depends on the current day as well
  // as on the sale.
  const hoy = hoyMadrid(new Date(useAhora()));
  // Of the route's parameters only `estado` is taken as a starting filter.
  const filtros = useFiltrosDocumentos({ grupos: FILTROS_VENTAS, deParams: ({ estado }) => ({ estado }) });
  const { valores, rango, q, tercero, limit } = filtros;
  const lista = useVentas({ ...valores, ...rango, q, tercero, limit });
  const resumen = useResumenVentas();
  const recarga = useRecarga(lista, resumen);
  // Either answer is enough to raise the notice. While both are loading this is false, so the
  // warning does not flash on opening.
  const sinEmisora = Boolean(lista.data?.sin_emisora || resumen.data?.sin_emisora);

  return (
    <MarcoDocumentos
      filtros={filtros}
      lista={lista}
      filas={lista.data?.items}
      total={lista.data?.total}
      resumen={resumen}
      recarga={recarga}
      pendiente={{
        etiqueta: 'Pendiente de cobro',
        importe: resumen.data?.pendiente_cobro ?? lista.data?.pendiente_cobro,
        hint: 'Abre la lista de pendientes y vencidas',
        // Opens the list behind the amount, by asking for the pending and overdue state. The
        // amount itself prefers the summary and falls back on the list; a summary of 0 is kept,
        // since `??` skips only null and undefined.
        onPress: () => filtros.verTodas({ estado: 'pendiente_vencida' }),
      }}
      barras={{ titulo: 'Ingresos por mes', serie: 'ingresos' }}
      textos={{
        placeholder: 'Cliente, número o NIF',
        buscar: 'Buscar ventas',
        filtros: 'Tipo, estado y periodo',
        tercero: 'Un cliente',
        vacio: tituloSinVentas(sinEmisora, valores.estado),
      }}
      aviso={sinEmisora ? <LineaAviso tone="warning">{TEXTOS_ERROR.sin_emisora}</LineaAviso> : null}
      acciones={<BotonNuevaFactura onPress={() => ir(FINANCE_VENTA_NUEVA)} />}
      renderFila={(venta) => (
        <DocumentoRow
          doc={venta}
          conIcono
          sinContacto="Cliente sin identificar"
          hint="Abre la factura"
          estadoVisible={estadoDeVenta(venta, hoy)}
          onPress={({ id }) => ir(rutaVenta(id))}
        />
      )}
    />
  );
}
