/*
 * Shows the student's home: a greeting, a card for each course and the practice block, or an
 * explanation when there are no courses. The token from useAulaAcceso feeds useAprende, and that
 * one reading serves the first load, the retry, the pull to refresh and the refetch on return. The
 * screen then picks one of three outcomes in a fixed order: waiting, error, content.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import {
  AZUL_AULA,
  resolveAlumnoGating,
  rutaCurso,
  rutaTema,
  useAccesoCierto,
  useAprende,
  useAulaAcceso,
  useContenido,
  usePrecargarCursos,
} from '@/features/aula/base';
import { PracticarBloque } from '@/features/aula/tests';
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { space } from '@/shared/ui/theme/tokens';

import { AprendeVacio } from '../components/AprendeVacio';
import { CursoCard } from '../components/CursoCard';

/**
 * Stands in for vacio when the list of courses is empty and the answer gives no reason.
 */
const SIN_CURSOS = { motivo: 'sin_cursos', centro: null };

/** The student's home: their courses, and what comes next in each. */
export function AprendeScreen() {
  // Every hook of this screen is called before the first return below; one placed after it would
  // be skipped while loading and break React's hook order.
  const router = useRouter();
  const token = useAulaAcceso().data?.token;
  const portada = useAprende(token);
  usePrecargarCursos(token, portada.data?.cursos);
  const { cargando, reintentando, reintentar } = useContenido(portada);
  const recarga = useRecarga(portada);
  const identidadTipo = useAuthStore((state) => state.identidadActiva?.tipo);
  const acceso = useAccesoCierto();
  // The area's guard is about to lead somewhere else: nothing has failed.
  const seVa = acceso && resolveAlumnoGating({ ...acceso, identidadTipo });
  // The token test keeps a refetch from going out before there is access.
  useRefrescarAlVolver(() => token && portada.refetch());

  // Has to come before the error branch: while the redirect is pending there may be no token or
  // data, and the student would see a connection error for a moment.
  if (cargando || seVa) return <Cargando color={AZUL_AULA} />;
  // A failed reading leads here even if portada.data still holds an earlier answer, whereas
  // Contenido by default keeps showing what it had.
  if (!token || portada.isError || !portada.data)
    return (
      <ErrorCarga
        icon="wifi-off"
        text="Revisa tu conexión e inténtalo de nuevo."
        loading={reintentando}
        onRetry={reintentar}
      />
    );

  const { persona, cursos, practicar, vacio } = portada.data;
  // A name made of spaces trims to an empty string, and the greeting is then "Hola" without a
  // comma.
  const nombre = persona?.nombre?.trim();
  // vacio takes precedence over the list: when the answer carries it, the explanation replaces
  // both the cards and the practice block, even if there are courses.
  return (
    <Pantalla refreshControl={<Recarga {...recarga} />} contentStyle={styles.page}>
      <Text variant="display" role="heading">
        {nombre ? `Hola, ${nombre}` : 'Hola'}
      </Text>
      {vacio || cursos.length === 0 ? (
        <AprendeVacio vacio={vacio ?? SIN_CURSOS} />
      ) : (
        <>
          <View style={styles.courses}>
            <TituloSeccion capitals>{cursos.length === 1 ? 'Tu curso' : 'Tus cursos'}</TituloSeccion>
            {cursos.map((curso) => (
              <CursoCard
                key={curso.id}
                curso={curso}
                onAbrirCurso={() => router.navigate(rutaCurso(curso))}
                onAbrirTema={(temaId) => router.navigate(rutaTema(temaId, curso))}
              />
            ))}
          </View>
          <PracticarBloque entradas={practicar} cursos={cursos} onAbrir={router.navigate} />
        </>
      )}
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.xl },
  courses: { gap: space.m },
});
