/*
 * Shows today's sessions, with a greeting and a summary above them, and opens the roll of the one
 * that is tapped. The sessions come from `useSesionesHoy`; the same query feeds the choice of the
 * next session, the pull to refresh and the retry button. Failure, loading and data are told apart
 * in that order, and the last one also covers a day without sessions.
 */
import { StyleSheet, View } from 'react-native';

import { statusDe } from '@/shared/api/statusDe';
import { useIr } from '@/shared/navigation/useIr';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { slate, space } from '@/shared/ui/theme/tokens';

import { ResumenDia } from '../components/hoy/ResumenDia';
import { SessionCard } from '../components/hoy/SessionCard';
import { OfflineBanner } from '../components/OfflineBanner';
import { useAsistenciaSync } from '../hooks/useAsistenciaSync';
import { useProximaSesion } from '../hooks/useProximaSesion';
import { useSesionesHoy } from '../queries';
import { saludo } from '../rules/hoy';
import type { SesionHoy } from '../services/sesiones';

/**
 * A 403 gets its own text because trying again does not help there: the account has to be linked
 * first.
 */
const textoDe = (error: unknown) =>
  statusDe(error) === 403
    ? 'No tienes un perfil de profesor vinculado. Contacta con administracion.'
    : 'Error al cargar las sesiones';

/** The instructor's course sessions of today. */
export function AsistenciaDashboard() {
  // All the hooks stand above the early returns, since React needs them to run in the same order
  // in every render.
  useAsistenciaSync();
  const query = useSesionesHoy();
  const { data: dia } = query;
  const proxima = useProximaSesion(dia, query.dataUpdatedAt);
  const recarga = useRecarga(query);
  const ir = useIr();

  // Looked at before the data: when a later fetch fails, React Query keeps the old data beside the
  // error, and the error is what shows here.
  if (query.isError)
    return (
      <Pantalla>
        <OfflineBanner />
        <ErrorCarga
          icon="alert-circle"
          title={textoDe(query.error)}
          onRetry={query.refetch}
          loading={query.isFetching}
        />
      </Pantalla>
    );
  // Neither an error nor data: the first fetch has not finished. Below this point `dia` is known
  // to exist.
  if (!dia)
    return (
      <Pantalla>
        <Cargando text="Cargando sesiones..." />
      </Pantalla>
    );

  const { sesiones } = dia;
  const pasarLista = ({ id_curso, id_sesion }: SesionHoy) =>
    ir({ pathname: '/(app)/asistencia-sesion', params: { cursoId: id_curso, sesionId: id_sesion } });

  // Pulling to refresh is offered only when there are sessions. The banner stands in this view and
  // in the failed one, though not while loading. When no session is next, `proxima` matches none
  // and no card is highlighted.
  return (
    <Pantalla
      background={slate[50]}
      contentStyle={styles.contenido}
      refreshControl={sesiones.length > 0 ? <Recarga {...recarga} /> : undefined}
    >
      <View>
        <Text variant="title">{saludo(dia.profesor.nombre)}</Text>
        {dia.fecha ? <Text tone="muted">{dia.fecha}</Text> : null}
      </View>
      <OfflineBanner />
      {sesiones.length > 0 ? (
        <ResumenDia sesiones={sesiones} onFichaje={() => ir('/(app)/fichaje-profesor')} />
      ) : (
        <Vacio
          icon="calendar"
          title="Sin sesiones programadas para hoy"
          text="Consulta tu calendario para ver las proximas sesiones"
        />
      )}
      {sesiones.map((sesion) => (
        <SessionCard
          key={sesion.id_sesion}
          sesion={sesion}
          isNext={sesion.id_sesion === proxima}
          onPress={pasarLista}
        />
      ))}
    </Pantalla>
  );
}

const styles = StyleSheet.create({ contenido: { gap: space.m } });
