import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { fechaCorta } from '@/shared/format/diasContables';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { space } from '@/shared/ui/theme/tokens';

import type { FiltrosDocumentos } from '../../hooks/useFiltrosDocumentos';
import { useSociedad } from '../../hooks/useSociedad';
import { useVerFilas } from '../../hooks/useVerFilas';
import { ChipFiltro } from '../kit/ChipFiltro';
import { FiltrosSheet } from '../kit/FiltrosSheet';
import { BarraBusqueda } from './BarraBusqueda';
import { FilaChips } from './FilaChips';
import { type ConsultaLista, ListaFinanzas, type ListaFinanzasProps } from './ListaFinanzas';
import { ResumenDocumentos, type ResumenDocumentosProps } from './ResumenDocumentos';

interface MarcoDocumentosProps<Doc>
  extends ResumenDocumentosProps, Pick<ListaFinanzasProps<Doc>, 'filas' | 'total' | 'cargadas' | 'recarga'> {
  filtros: FiltrosDocumentos;
  lista: ConsultaLista & { dataUpdatedAt: number };
  /** Beside the chips, in place of `total`. */
  cuenta?: string;
  textos: {
    placeholder: string;
    /** The spoken name of the search field, and the hint of the filter button. */
    buscar: string;
    filtros: string;
    /** The chip of the third party. */
    tercero: string;
    /** The title of a list without rows. */
    vacio: string;
  };
  /** Above the figures. */
  aviso?: ReactNode;
  /** Below the bars. */
  acciones?: ReactNode;
  renderFila: (doc: Doc) => ReactElement;
}

/** The purchases tab and the sales tab: a summary, the search, the filters and the documents. */
export function MarcoDocumentos<Doc extends { id: number }>({
  filtros,
  lista,
  resumen,
  pendiente,
  barras,
  cuenta,
  textos,
  aviso,
  acciones,
  renderFila,
  ...filas
}: MarcoDocumentosProps<Doc>) {
  const { sociedad, dataUpdatedAt } = useSociedad();
  const { ref, onLayout, verFilas } = useVerFilas<Doc>(
    filtros.llegadas,
    lista.data !== undefined && !lista.isPlaceholderData,
  );
  const { rangoFijo, etiquetaPeriodo, abrir } = filtros;

  function verPendiente() {
    pendiente.onPress();
    verFilas();
  }

  function reintentar() {
    void lista.refetch();
    if (resumen.isError) void resumen.refetch();
  }

  const cabecera = (
    <>
      <View style={styles.bloque} onLayout={onLayout}>
        {aviso}
        <ResumenDocumentos
          resumen={resumen}
          pendiente={{ ...pendiente, onPress: verPendiente }}
          barras={barras}
        />
        {resumen.isError && !lista.isError ? (
          <SinActualizar onRetry={resumen.refetch} loading={false} />
        ) : null}
        {acciones}
      </View>
      <BarraBusqueda
        busqueda={filtros}
        placeholder={textos.placeholder}
        label={textos.buscar}
        filtros={{ activos: filtros.activos, abrir, hint: textos.filtros }}
        onFocus={verFilas}
      />
      <FilaChips cuenta={filas.total ? (cuenta ?? filas.total) : null}>
        {filtros.chips.map(({ clave, texto }) => (
          <ChipFiltro key={clave} texto={texto} onPress={abrir} />
        ))}
        {rangoFijo ? (
          <ChipFiltro
            quitar
            texto={`${fechaCorta(rangoFijo.desde)} – ${fechaCorta(rangoFijo.hasta)}`}
            onPress={filtros.quitarRango}
          />
        ) : (
          <ChipFiltro texto={etiquetaPeriodo} onPress={abrir} />
        )}
        {filtros.tercero === undefined ? null : (
          <ChipFiltro quitar texto={textos.tercero} onPress={filtros.quitarTercero} />
        )}
      </FilaChips>
    </>
  );

  return (
    <ListaFinanzas
      {...filas}
      ref={ref}
      query={{ ...lista, refetch: reintentar }}
      onMas={filtros.mas}
      keyExtractor={(doc) => String(doc.id)}
      renderItem={({ item }) => renderFila(item)}
      cabecera={cabecera}
      vacio={{
        title: textos.vacio,
        text: sociedad ? `${sociedad.nombre} · ${etiquetaPeriodo.toLowerCase()}` : undefined,
      }}
      actualizado={lista.dataUpdatedAt || resumen.dataUpdatedAt || dataUpdatedAt}
    >
      <FiltrosSheet {...filtros.hoja} />
    </ListaFinanzas>
  );
}

const styles = StyleSheet.create({ bloque: { gap: space.m, paddingBottom: space.xs } });
