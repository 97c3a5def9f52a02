/*
 * Shows today's classes of one centre as a list that can be pulled to refresh. The centre comes
 * from the profile and goes into the query, whose result feeds the count, the rows, the refresh
 * and the error states. With rows on the screen, a failure adds a notice above them; without rows,
 * the list's empty slot shows the error, the empty day or the loading text.
 */
import { Stack } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useCentrosPerfil } from '@/features/contactos';
import { contar } from '@/shared/format/texto';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { ClaseHoyCard } from '../components/listas/ClaseHoyCard';
import { useClasesHoy } from '../queries';

/** Today's driving classes of the centre in use, to be read only. */
export function ClasesHoyScreen() {
  const { centroId, centroNombre } = useCentrosPerfil();
  const consulta = useClasesHoy(centroId);
  const { refreshing, onRefresh } = useRecarga(consulta);
  const { data, isError, isFetching, refetch } = consulta;
  // Empty before the first answer too, so the empty slot looks at data to tell a day without
  // classes from one still loading.
  const clases = data?.clases ?? [];

  // The empty slot asks for isError before data: an empty day whose refresh fails shows the error,
  // not "No hay clases hoy."
  return (
    <Pantalla scroll={false} background={slate[100]}>
      <Stack.Screen options={{ title: `Clases de hoy · ${centroNombre ?? 'Todos'}` }} />
      {isError && clases.length > 0 ? <SinActualizar onRetry={refetch} loading={isFetching} /> : null}
      <Lista
        data={clases}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ClaseHoyCard clase={item} />}
        gap={space.s}
        ListHeaderComponent={
          data ? <TituloSeccion style={styles.total}>{contar(data.total, 'clase')}</TituloSeccion> : null
        }
        empty={
          isError ? (
            <ErrorCarga title="No se ha podido cargar." onRetry={refetch} loading={isFetching} />
          ) : data ? (
            <Vacio icon="coffee" title="No hay clases hoy." />
          ) : (
            <Cargando text="Cargando…" />
          )
        }
        refreshing={refreshing}
        onRefresh={onRefresh}
      />
    </Pantalla>
  );
}

const styles = StyleSheet.create({ total: { paddingTop: space.s, paddingBottom: space.m } });
