/*
 * Draws a course as a numbered list of topics, with progress and a shortcut to the next topic
 * above it and practice below it. A single course query feeds all three parts. The rows and the
 * header button open topics through the same function, so both hand on the same course and
 * category.
 */
import { Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type CursoAprende, rutaTema, useAulaAcceso, useCurso } from '@/features/aula/base';
import { PracticarBloque } from '@/features/aula/tests';
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { useVolver } from '@/shared/navigation/useVolver';
import { Text } from '@/shared/ui/basics/Text';
import { Lista } from '@/shared/ui/screen/Lista';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { space } from '@/shared/ui/theme/tokens';

import { AnilloProgreso } from '../components/AnilloProgreso';
import { BotonSeguir } from '../components/BotonSeguir';
import { Contenido } from '../components/Contenido';
import { TemaPaso } from '../components/TemaPaso';

/** The way through a course, topic by topic. */
export function CursoScreen() {
  const router = useRouter();
  const volver = useVolver();
  // `categoria` is optional in the route and serves only as a fallback for a course that names no
  // category itself.
  const { id, categoria } = useLocalSearchParams<{ id: string; categoria?: string }>();
  const cursoId = enteroDe(id);
  const token = useAulaAcceso().data?.token;
  const consulta = useCurso(token, cursoId);
  const recarga = useRecarga(consulta);
  // Refetches when the student comes back to this screen, so that progress made on the screens
  // above it shows in the list. Without a token nothing is asked for: a refetch would run even
  // where the query itself is disabled.
  useRefrescarAlVolver(() => token && consulta.refetch());

  // The page does not scroll, because Lista does its own scrolling and carries the header, the
  // footer and the pull to refresh.
  return (
    <Pantalla scroll={false}>
      <Contenido
        consulta={consulta}
        conserva={false}
        imposible={cursoId === null}
        ausente={{ icon: 'book', title: 'Este curso no está disponible' }}
        onVolver={volver}
      >
        {({ curso: suyo, temas, siguiente, practicar }) => {
          // The course's own category wins, and the one from the route fills in only for null or
          // undefined. A course with null opened with categoria "7" goes on with 7, while one that
          // has 3 keeps 3. The copy leaves the query's data untouched.
          const curso = { ...suyo, aula_categoria_id: suyo.aula_categoria_id ?? enteroDe(categoria) };
          // Takes the completed `curso`, not `suyo`, so that the topic route is built with the
          // category filled in above.
          const abrir = (temaId: number) => router.navigate(rutaTema(temaId, curso));
          // Topics are numbered by their place in the list, from 1, and not by id. When there is
          // no next topic, `siguiente?.tema_id` is undefined and no row is highlighted. The
          // practice entries are narrowed to this course before they reach the block. Its string
          // destinations go back down the stack with dismissTo, and the others open on top.
          return (
            <>
              <Stack.Screen options={{ title: curso.nombre }} />
              <Lista
                {...recarga}
                data={temas}
                keyExtractor={(tema) => String(tema.id)}
                gap={space.s}
                renderItem={({ item, index }) => (
                  <TemaPaso
                    numero={index + 1}
                    nombre={item.nombre}
                    aprendido={item.aprendido}
                    esSiguiente={item.id === siguiente?.tema_id}
                    onPress={() => abrir(item.id)}
                  />
                )}
                empty={<Text tone="muted">Este curso aún no tiene temas.</Text>}
                ListHeaderComponent={<Cabecera curso={curso} siguiente={siguiente} onAbrirTema={abrir} />}
                ListFooterComponent={
                  <View style={styles.practice}>
                    <PracticarBloque
                      entradas={practicar.filter((entrada) => entrada.curso_id === curso.id)}
                      cursos={[curso]}
                      // The league is one of the tabs, which lie below this screen.
                      onAbrir={(destino) =>
                        typeof destino === 'string' ? router.dismissTo(destino) : router.navigate(destino)
                      }
                    />
                  </View>
                }
              />
            </>
          );
        }}
      </Contenido>
    </Pantalla>
  );
}

/**
 * Both fields keep the types of the course answer, so a change there shows up here at compile
 * time.
 */
interface CabeceraProps extends Pick<CursoAprende, 'curso' | 'siguiente'> {
  onAbrirTema: (temaId: number) => void;
}

/**
 * The button to go on appears only while there is a next topic. Its `label` carries the whole
 * phrase, such as "Seguir con" and the topic's name, where `leyenda` and `tema` hold the two parts
 * separately.
 */
function Cabecera({ curso, siguiente, onAbrirTema }: CabeceraProps) {
  return (
    <View style={styles.header}>
      <View style={styles.progress}>
        <AnilloProgreso porcentaje={curso.porcentaje} size={64} />
        <View style={styles.texts}>
          <Text variant="title" role="heading">
            {curso.nombre}
          </Text>
          <Text tone="muted">{`${curso.aprendidos} de ${curso.total} temas aprendidos`}</Text>
        </View>
      </View>
      {siguiente && (
        <BotonSeguir
          leyenda="Seguir"
          tema={siguiente.nombre}
          icon="arrow-right"
          label={`Seguir con ${siguiente.nombre}`}
          onPress={() => onAbrirTema(siguiente.tema_id)}
        />
      )}
    </View>
  );
}

/**
 * `texts` takes the room beside the ring, so a long course name wraps instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  header: { gap: space.l, paddingBottom: space.l },
  progress: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  texts: { flex: 1 },
  practice: { paddingTop: space.xl },
});
