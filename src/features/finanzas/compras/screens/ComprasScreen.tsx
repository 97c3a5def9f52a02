/*
 * Lists purchases with their payment state, under a summary of what is pending and the way into
 * the review inbox. The filters drive one query, while the summary and the count of invoices to
 * review come from two others, and all three are refreshed together. Payment state is partly
 * filtered here: the query knows about pending ones, but paid ones are picked from the rows
 * already loaded. The same `hoy` serves that pick and the state shown on each row, so the two
 * agree.
 */
import {
  DocumentoRow,
  MarcoDocumentos,
  rutaFilaRecibida,
  useFiltrosDocumentos,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { useAhora } from '@/shared/hooks/useAhora';
import { useIr } from '@/shared/navigation/useIr';
import { useRecarga } from '@/shared/ui/screen/useRecarga';

import { AccesosCompras } from '../components/AccesosCompras';
import { useCapturasSync } from '../hooks/useCapturasSync';
import { useCompras, useRecibidas, useResumenCompras } from '../queries';
import { estadoDeCompra } from '../rules/compra';

const GRUPOS = {
  pago: {
    titulo: 'Estado de pago',
    defecto: 'todas',
    opciones: [
      { value: 'todas', label: 'Todas' },
      { value: 'pendientes', label: 'Por pagar' },
      { value: 'pagadas', label: 'Pagadas' },
    ],
  },
} as const;

const TEXTOS = {
  placeholder: 'Proveedor, número o NIF',
  buscar: 'Buscar compras',
  filtros: 'Estado de pago y periodo',
  tercero: 'Un proveedor',
};

/**
 * Indexed by the selected `pago`, so its keys must match the option values in `GRUPOS`.
 */
const VACIO = {
  todas: 'Sin compras con estos filtros',
  pendientes: 'Nada pendiente de pago',
  pagadas: 'Ninguna pagada en esta página',
};

/**
 * Turns route params into initial filters, with `pendiente_pago` first: '1' beside `pago`
 * 'pagadas' still gives 'pendientes'. Any other `pago`, even 'pendientes', gives an empty object
 * and leaves the default.
 */
function deParams({ pendiente_pago, pago }: { pendiente_pago?: string; pago?: string }) {
  if (pendiente_pago === '1') return { pago: 'pendientes' };
  return pago === 'pagadas' ? { pago } : {};
}

export function ComprasScreen() {
  const ir = useIr();
  const hoy = hoyMadrid(new Date(useAhora()));
  const filtros = useFiltrosDocumentos({ grupos: GRUPOS, deParams });
  const { pago } = filtros.valores;
  const { q, tercero, limit } = filtros;

  // 'todas' and 'pagadas' send the same request, with `pendiente_pago` false; they part only in
  // `filas` below.
  const lista = useCompras({ ...filtros.rango, q, tercero, pendiente_pago: pago === 'pendientes', limit });
  const resumen = useResumenCompras();
  // Only `total` is read from this answer, so one row is enough.
  const porRevisar = useRecibidas({ estado: 'propuesta', limit: 1 });
  const { mias, procesar } = useCapturasSync({ abrirAlSubir: !filtros.hoja.visible });
  // The third query is refetched with the others but always reports itself as idle, so its own
  // refetches do not show as a refresh of this list.
  const recarga = useRecarga(lista, resumen, { isRefetching: false, refetch: porRevisar.refetch });

  // The platform has no filter for paid ones: they are picked from the rows that have come.
  const { items = [], total } = lista.data ?? {};
  // With 50 rows loaded of 120 and 12 of them paid, the count reads '12 de 120', while `cargadas`
  // stays at 50 so that paging follows what was fetched and not what is shown.
  const filas = pago === 'pagadas' ? items.filter((una) => estadoDeCompra(una, hoy) === 'pagada') : items;

  function recargar() {
    // Not awaited: uploads can take long, and the refresh indicator should follow the reads alone.
    void procesar();
    return recarga.onRefresh();
  }

  return (
    <MarcoDocumentos
      filtros={filtros}
      lista={lista}
      filas={filas}
      total={total}
      cargadas={items.length}
      cuenta={pago === 'pagadas' ? `${filas.length} de ${total}` : undefined}
      resumen={resumen}
      pendiente={{
        etiqueta: 'Pendiente de pago',
        importe: resumen.data?.pendiente_pago,
        hint: 'Abre la lista de compras por pagar',
        onPress: () => filtros.verTodas({ pago: 'pendientes' }),
      }}
      barras={{ titulo: 'Gastos por mes', serie: 'gastos' }}
      textos={{ ...TEXTOS, vacio: VACIO[pago] }}
      acciones={<AccesosCompras enCola={mias.length} porRevisar={porRevisar.data?.total} onIr={ir} />}
      recarga={{ ...recarga, onRefresh: recargar }}
      renderFila={(compra) => (
        <DocumentoRow
          doc={compra}
          conIcono
          hint="Abre la compra"
          estadoVisible={estadoDeCompra(compra, hoy)}
          onPress={() => ir(rutaFilaRecibida(compra))}
        />
      )}
    />
  );
}
