/*
 * Shows received invoices as one flat list in which a month heading precedes its rows. The filter
 * values, search text and limit feed the query; its items and month groups are merged by
 * `agruparPorMes` and flattened, and the presence of `mes` in an entry then decides its key, its
 * recycling type, its stickiness and how it is drawn. Captures still on the phone come from the
 * sync hook and sit in the header, apart from the query, so a pull to refresh has to run both. The
 * floating button opens a sheet of sources, and the choice leads to the scanner route.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  BarraBusqueda,
  ChipFiltro,
  DocumentoRow,
  FilaChips,
  FiltrosSheet,
  ListaFinanzas,
  rutaEscaner,
  rutaFilaRecibida,
  rutaRevision,
  useFiltrosLista,
  useSociedad,
} from '@/features/finanzas/base';
import { useIr } from '@/shared/navigation/useIr';
import { FLOATING_SIZE } from '@/shared/ui/basics/BotonFlotante';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { useMargenInferior } from '@/shared/ui/screen/useMargenInferior';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { slate, space } from '@/shared/ui/theme/tokens';

import { BotonCapturar } from '../components/captura/BotonCapturar';
import { CapturasEnElTelefono } from '../components/captura/CapturasEnElTelefono';
import { OrigenSheet } from '../components/captura/OrigenSheet';
import { useCapturasSync } from '../hooks/useCapturasSync';
import { useRecibidas } from '../queries';
import { agruparPorMes } from '../rules/agruparPorMes';

/**
 * The chosen value goes to `useRecibidas` as it stands, 'todas' included, and 'propuesta' also
 * picks the text of the empty list. Renaming a value therefore touches the query and that
 * comparison, not just the chips.
 */
const GRUPOS = {
  estado: {
    titulo: 'Estado',
    defecto: 'propuesta',
    opciones: [
      { value: 'propuesta', label: 'Por revisar' },
      { value: 'validada', label: 'Validadas' },
      { value: 'descartada', label: 'Descartadas' },
      { value: 'todas', label: 'Todas' },
    ],
  },
} as const;

interface BandejaScreenProps {
  /** How the filters begin. */
  estado?: unknown;
  todasFechas: boolean;
}

/** The received invoices of the company in use by month, below the captures that are still on the phone. */
export function BandejaScreen({ estado: pedido, todasFechas }: BandejaScreenProps) {
  const ir = useIr();
  const { sociedad, dataUpdatedAt } = useSociedad();
  const filtros = useFiltrosLista({ paso: 50, grupos: GRUPOS, inicial: { estado: pedido }, todasFechas });
  const [eligiendoOrigen, setEligiendoOrigen] = useState(false);
  // Turned off while the source sheet or the filter sheet is up, so that a finished upload does
  // not take the user away from a choice half made.
  const { mias, procesar } = useCapturasSync({ abrirAlSubir: !eligiendoOrigen && !filtros.hoja.visible });
  const { estado } = filtros.valores;
  const lista = useRecibidas({ estado, ...filtros.rango, q: filtros.q, limit: filtros.limit });
  const recarga = useRecarga(lista);
  // Leaves room under the last row for the floating button, which would otherwise cover it at the
  // end of the scroll.
  const paddingBottom = useMargenInferior(FLOATING_SIZE + space.xxl);

  // Until the first answer comes there is no data: the defaults give an empty list and a total of
  // 0, which also keeps the count out of the chip row.
  const { items = [], grupos = [], total = 0 } = lista.data ?? {};
  // Two months with 2 and 1 invoices become five entries, with headings at indices 0 and 3, and
  // those are the sticky indices. Code that counts invoices must use `items`, since `filas`
  // includes the headings. An invoice must not have a `mes` property, or it would be drawn as a
  // heading.
  const filas = agruparPorMes(items, grupos).flatMap((seccion) => [seccion, ...seccion.items]);

  return (
    <ListaFinanzas
      query={lista}
      filas={filas}
      total={total}
      cargadas={items.length}
      onMas={filtros.mas}
      actualizado={lista.dataUpdatedAt || dataUpdatedAt}
      recarga={{
        refreshing: recarga.refreshing,
        // The gesture's promise settles with both jobs, the phone's queue and the list, and
        // rejects as soon as either of them does.
        onRefresh: () => Promise.all([procesar(), recarga.onRefresh()]),
      }}
      cabecera={
        <>
          <BarraBusqueda
            busqueda={filtros}
            placeholder="Proveedor, número o NIF"
            label="Buscar en la bandeja"
            filtros={{ activos: filtros.activos, abrir: filtros.abrir, hint: 'Estado y periodo' }}
          />
          <FilaChips cuenta={total > 0 ? `${total} ${total === 1 ? 'factura' : 'facturas'}` : null}>
            <ChipFiltro texto={filtros.etiquetaDe('estado')} onPress={filtros.abrir} />
            <ChipFiltro texto={filtros.etiquetaPeriodo} onPress={filtros.abrir} />
          </FilaChips>
          {mias.length > 0 ? (
            <CapturasEnElTelefono capturas={mias} onRevisar={(id) => ir(rutaRevision(id))} />
          ) : null}
        </>
      }
      vacio={{
        icon: 'inbox',
        title: estado === 'propuesta' ? 'Nada por revisar' : 'Sin facturas en este periodo',
        text: sociedad ? `${sociedad.nombre} · ${filtros.etiquetaPeriodo.toLowerCase()}` : undefined,
      }}
      contentContainerStyle={{ paddingBottom }}
      keyExtractor={(fila) => ('mes' in fila ? fila.mes : String(fila.id))}
      getItemType={(fila) => ('mes' in fila ? 'mes' : 'factura')}
      stickyHeaderIndices={filas.flatMap((fila, i) => ('mes' in fila ? [i] : []))}
      renderItem={({ item }) =>
        'mes' in item ? (
          <Mes titulo={item.titulo} n={item.n} />
        ) : (
          <DocumentoRow
            doc={item}
            hint={item.estado_revision === 'validada' ? 'Abre la compra' : 'Abre la revisión'}
            onPress={(recibida) => ir(rutaFilaRecibida(recibida))}
          />
        )
      }
    >
      <BotonCapturar onPress={() => setEligiendoOrigen(true)} />
      {/* When a capture leaves, the next one's "Descartar" moves under the finger. */}
      <SegundoToque key={mias.length} />
      <OrigenSheet
        visible={eligiendoOrigen}
        onClose={() => setEligiendoOrigen(false)}
        onElegir={(origen) => ir(rutaEscaner(origen))}
      />
      <FiltrosSheet {...filtros.hoja} />
    </ListaFinanzas>
  );
}

const Mes = ({ titulo, n }: { titulo: string; n: number }) => (
  <TituloSeccion
    capitals
    style={styles.mes}
    right={
      <Text variant="caption" tone="muted" figures>
        {n}
      </Text>
    }
  >
    {titulo}
  </TituloSeccion>
);

/**
 * The heading sticks while rows scroll beneath it, so it needs a solid background; without one
 * their text would show through.
 */
const styles = StyleSheet.create({
  mes: { paddingVertical: space.xs, paddingRight: space.xs, backgroundColor: slate[100] },
});
