/*
 * Greets the student and lists their courses, each with ways into the course and its topics,
 * followed by the practice entries. The access token feeds the home query, whose courses are then
 * handed to a prefetch. Loading, redirection and failure are settled before the data are read, so
 * the main branch can count on having them.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { PracticarBloque } from '@/features/aula-tests';
import { useAuthStore } from '@/shared/session/useAuthStore';
import { Cargando } from '@/shared/ui/Cargando';
import { ErrorCarga } from '@/shared/ui/ErrorCarga';
import { Pantalla } from '@/shared/ui/Pantalla';
import { Recarga } from '@/shared/ui/Recarga';
import { Text } from '@/shared/ui/Text';
import { space } from '@/shared/ui/tokens';
import { useRecarga } from '@/shared/ui/useRecarga';

import { AZUL_AULA } from '../colores';
import { AprendeVacio } from '../components/curso/AprendeVacio';
import { CursoCard } from '../components/curso/CursoCard';
import { useAccesoCierto } from '../hooks/useAccesoCierto';
import { useContenido } from '../hooks/useContenido';
import { useRefrescarAlVolver } from '../hooks/useRefrescarAlVolver';
import { useAprende, useAulaAcceso, usePrecargarCursos } from '../queries';
import { resolveAlumnoGating } from '../rules/resolveAlumnoGating';
import { rutaCurso, rutaTema } from '../rules/rutas';

/**
 * Stands in when the list of courses is empty but the answer gives no reason.
 */
const SIN_CURSOS = { motivo: 'sin_cursos', centro: null };

/** The student's home: their courses, and what comes next in each. */
export function AprendeScreen() {
  const router = useRouter();
  const token = useAulaAcceso().data?.token;
  const portada = useAprende(token);
  // Called on each render, also before there are courses, because hooks may not sit behind the
  // early returns below.
  usePrecargarCursos(token, portada.data?.cursos);
  const { cargando, reintentando, reintentar } = useContenido(portada);
  const recarga = useRecarga(portada);
  const identidadTipo = useAuthStore((state) => state.identidadActiva?.tipo);
  const acceso = useAccesoCierto();
  // The area's guard is about to lead somewhere else: nothing has failed.
  const seVa = acceso && resolveAlumnoGating({ ...acceso, identidadTipo });
  // Without a token the callback stops short and asks for nothing.
  useRefrescarAlVolver(() => token && portada.refetch());

  // A student about to be redirected sees the spinner, since the next check would take a missing
  // token for a failed connection.
  if (cargando || seVa) return <Cargando color={AZUL_AULA} />;
  if (!token || portada.isError || !portada.data)
    return (
      <ErrorCarga
        icon="wifi-off"
        texto="Revisa tu conexión e inténtalo de nuevo."
        reintentando={reintentando}
        onReintentar={reintentar}
      />
    );

  const { persona, cursos, practicar, vacio } = portada.data;
  // A name made of blanks trims to an empty string, which gives a plain 'Hola'.
  const nombre = persona?.nombre?.trim();
  // A reason in vacio wins even over a list with courses in it.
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
            <Text variant="caption" strong tone="muted" style={styles.caption}>
              {cursos.length === 1 ? 'Tu curso' : 'Tus cursos'}
            </Text>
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
  caption: { textTransform: 'uppercase', letterSpacing: 0.6 },
});
