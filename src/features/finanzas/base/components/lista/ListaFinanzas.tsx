import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { mensajeDeError } from '../../rules/errores';
import { SinConexionBanner } from '../SinConexionBanner';
import { CargarMas } from './CargarMas';

export interface ConsultaLista {
  data: unknown;
  error: unknown;
  isError: boolean;
  /** With `data`, it is a longer page that has failed. */
  isLoadingError: boolean;
  isFetching: boolean;
  isPlaceholderData?: boolean;
  refetch: () => unknown;
}

export interface ListaFinanzasProps<Fila> extends Omit<
  ComponentProps<typeof Lista<Fila>>,
  'data' | 'empty' | 'children'
> {
  query: ConsultaLista;
  filas: readonly Fila[] | undefined;
  /** How many match on the platform. */
  total?: number | null;
  /** How many of them have come, where that is not the length of `filas`: rows filtered here, titles among them. */
  cargadas?: number;
  onMas?: () => void;
  /** "Cargar más" with the bare number. */
  masCorto?: boolean;
  masLabel?: string;
  /** Scrolls with the rows, and stays while they load or have failed. */
  cabecera?: ReactNode;
  vacio: ComponentProps<typeof Vacio>;
  /** When the figures on screen were fetched, for the offline band. */
  actualizado: number | undefined;
  recarga: { refreshing: boolean; onRefresh: () => unknown };
  /** Lie over the list: sheets, a floating button. */
  children?: ReactNode;
}

/** A whole screen that is one list of the books, which grows page by page. */
export function ListaFinanzas<Fila>({
  query,
  filas = [],
  total,
  cargadas,
  onMas,
  masCorto,
  masLabel,
  cabecera,
  vacio,
  actualizado,
  recarga,
  contentContainerStyle,
  children,
  ...lista
}: ListaFinanzasProps<Fila>) {
  const restantes = (total ?? 0) - (cargadas ?? filas.length);
  return (
    <Pantalla scroll={false} background={slate[100]}>
      <SinConexionBanner dataUpdatedAt={actualizado} />
      <Lista
        data={filas}
        gap={space.s}
        ListHeaderComponent={cabecera ? <View style={styles.cabecera}>{cabecera}</View> : null}
        ListFooterComponent={
          restantes > 0 && onMas ? (
            <CargarMas
              restantes={restantes}
              corto={masCorto}
              label={masLabel}
              cargando={query.isFetching}
              fallo={query.isLoadingError ? mensajeDeError(query.error) : undefined}
              onPress={query.isLoadingError ? () => void query.refetch() : onMas}
            />
          ) : null
        }
        empty={<SinFilas query={query} vacio={vacio} />}
        refreshing={recarga.refreshing}
        onRefresh={recarga.onRefresh}
        keyboardDismissMode="on-drag"
        // Another filter is another list: following the row that stood first would hide those now above it.
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={[styles.contenido, contentContainerStyle]}
        {...lista}
      />
      {children}
    </Pantalla>
  );
}

function SinFilas({ query, vacio }: Pick<ListaFinanzasProps<unknown>, 'query' | 'vacio'>) {
  if (query.isError && !(query.isLoadingError && query.data))
    return (
      <ErrorCarga
        icon="alert-circle"
        title={mensajeDeError(query.error)}
        onRetry={query.refetch}
        loading={query.isFetching}
      />
    );
  // The previous filter's answer does not say that this one finds nothing.
  if (query.data === undefined || query.isPlaceholderData) return <Cargando />;
  return <Vacio {...vacio} />;
}

const styles = StyleSheet.create({
  contenido: { paddingTop: space.m },
  cabecera: { gap: space.m, paddingBottom: space.m },
});
