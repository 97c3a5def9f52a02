import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FLOATING_SIZE } from '@/shared/ui/basics/BotonFlotante';
import { Lista } from '@/shared/ui/screen/Lista';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { space } from '@/shared/ui/theme/tokens';

import type { IdBolsa } from '../services/campos';

interface ListaBolsaProps<Fila> {
  consulta: UseQueryResult<Fila[]>;
  /** What `useRecarga` gives; "Reintentar" does the same as a pull. */
  recarga: { refreshing: boolean; onRefresh: () => unknown };
  idDe: (fila: Fila) => IdBolsa;
  /** Stays while the list loads or fails. */
  cabecera: ReactNode;
  error: string;
  vacio: ReactElement;
  /** Leaves room below the last card for a floating button. */
  bajoBoton?: boolean;
  children: (fila: Fila) => ReactElement;
}

/** The cards of one segment. */
export function ListaBolsa<Fila>({
  consulta,
  recarga,
  idDe,
  cabecera,
  error,
  vacio,
  bajoBoton = false,
  children,
}: ListaBolsaProps<Fila>) {
  const { data, isError, isFetching } = consulta;
  const reintento = { onRetry: recarga.onRefresh, loading: isFetching };
  return (
    <Lista
      {...recarga}
      data={data ?? []}
      keyExtractor={(fila) => String(idDe(fila))}
      renderItem={({ item }) => children(item)}
      gap={space.m}
      // A new card at the top has to be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={bajoBoton ? styles.bajoBoton : undefined}
      ListHeaderComponent={
        <View style={styles.cabecera}>
          {cabecera}
          {isError && data?.length ? <SinActualizar {...reintento} /> : null}
        </View>
      }
      empty={isError ? <ErrorCarga title={error} {...reintento} /> : data ? vacio : <Cargando />}
    />
  );
}

const styles = StyleSheet.create({
  cabecera: { gap: space.s, paddingBottom: space.m },
  bajoBoton: { paddingBottom: FLOATING_SIZE + space.xxl },
});
