/*
 * Shows rows of contacts under a title and decides what stands there while loading, after a
 * failure and for an empty answer. It fetches nothing: the caller passes the rows, the state of
 * its query and the element for an empty answer. Presses go back to the caller through onAbrir.
 */
import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { FLOATING_SIZE } from '@/shared/ui/basics/BotonFlotante';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Lista } from '@/shared/ui/screen/Lista';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { slate, space } from '@/shared/ui/theme/tokens';

import type { FilaContacto } from '../../rules/filas';
import { ContactoCard } from './ContactoCard';

export interface Seleccion {
  /** The contact whose sheet stands beside the list. */
  seleccionado: number | null;
  /**
   * Reached for rows with a positive id_contacto or with the status 'error'; other rows get no
   * press handler.
   */
  onAbrir: (fila: FilaContacto) => void;
}

interface ListaContactosProps extends Seleccion {
  titulo: string;
  filas: FilaContacto[];
  consulta: {
    isLoading: boolean;
    isPlaceholderData: boolean;
    isFetching: boolean;
    isError: boolean;
    refetch: () => unknown;
  };
  /** Stands only for an answer without rows: neither while one is on its way nor after a failure. */
  vacio: ReactElement;
}

/**
 * A row is keyed by its localId when it has one, and by id_contacto otherwise.
 */
export function ListaContactos({
  titulo,
  filas,
  consulta,
  vacio,
  seleccionado,
  onAbrir,
}: ListaContactosProps) {
  const { isError, isFetching, refetch } = consulta;
  // Placeholder rows may belong to an earlier question, so they count as loading: the spinner
  // stays and an empty list says nothing yet.
  const cargando = consulta.isLoading || consulta.isPlaceholderData;
  // Stands only in a list without rows. If a refresh fails with 3 rows on screen, those 3 stay and
  // SinActualizar appears in the header instead.
  const sinFilas = isError ? <ErrorCarga onRetry={refetch} loading={isFetching} /> : vacio;
  return (
    <Lista
      data={filas}
      keyExtractor={({ localId, id_contacto }) => localId || String(id_contacto)}
      renderItem={({ item }) => (
        <ContactoCard
          contacto={item}
          selected={item.id_contacto === seleccionado}
          onPress={item.id_contacto > 0 || item.syncStatus === 'error' ? () => onAbrir(item) : undefined}
        />
      )}
      gap={space.s}
      ListHeaderComponent={
        <>
          <TituloSeccion
            capitals
            style={styles.titulo}
            right={
              cargando ? <ActivityIndicator size="small" color={slate[500]} aria-label="Cargando" /> : null
            }
          >
            {titulo}
          </TituloSeccion>
          {isError && filas.length > 0 ? <SinActualizar onRetry={refetch} loading={isFetching} /> : null}
        </>
      }
      empty={cargando ? undefined : sinFilas}
      keyboardDismissMode="on-drag"
      // A contact that was just made comes first, and must not come up above the upper edge.
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={styles.filas}
    />
  );
}

/**
 * The minimum height keeps the title line steady when the spinner comes and goes. The bottom
 * padding lets the last card scroll clear of a floating button.
 */
const styles = StyleSheet.create({
  titulo: { minHeight: 24, marginBottom: space.xs },
  filas: { paddingBottom: FLOATING_SIZE + space.xxl },
});
