/*
 * Shows one topic with its study material, its steps and its evaluations. The topic has no query
 * of its own: the whole course is loaded and the topic is picked out of it by id, which is why the
 * route must carry both ids. Steps and study material open by navigation, while evaluations go
 * through useEvaluaciones, which keeps their states by piece id and calls back with a test id when
 * the player is to open.
 */
import { type Href, Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useAulaAcceso, useCurso } from '@/features/aula/base';
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { useVolver } from '@/shared/navigation/useVolver';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { space } from '@/shared/ui/theme/tokens';

import { Contenido } from '../components/Contenido';
import { CabeceraTema } from '../components/tema/CabeceraTema';
import { Evaluacion } from '../components/tema/Evaluacion';
import { FilaPieza } from '../components/tema/FilaPieza';
import { ParaEstudiar } from '../components/tema/ParaEstudiar';
import { useEvaluaciones } from '../hooks/useEvaluaciones';
import { pasosDe } from '../rules/tema';

/** One topic of a course: what to study, its steps, and its evaluation. */
export function TemaScreen() {
  const router = useRouter();
  const volver = useVolver();
  const parametros = useLocalSearchParams<{ id: string; curso: string; categoria?: string }>();
  const temaId = enteroDe(parametros.id);
  const cursoId = enteroDe(parametros.curso);
  const token = useAulaAcceso().data?.token;
  const consulta = useCurso(token, cursoId);
  const recarga = useRecarga(consulta);
  // Steps done on the screens opened from here change the course data, so it is fetched again on
  // the way back, provided there is a token to ask with.
  useRefrescarAlVolver(() => token && consulta.refetch());

  // Worked out here and not inside the render function below, because the hook that follows needs
  // it and hooks must run on every render, loaded or not. Until the course arrives, the category
  // from the route stands in.
  const categoria = consulta.data?.curso.aula_categoria_id ?? enteroDe(parametros.categoria);
  // Route params travel as text, hence the String calls. A null category is left out altogether,
  // since spreading `false` adds no key: 7 becomes categoria '7', and null gives no param where
  // String would have given the word 'null'.
  const evaluaciones = useEvaluaciones((testId) =>
    router.navigate({
      pathname: '/(app)/(alumno)/test/player',
      params: {
        testId: String(testId),
        curso: String(cursoId),
        tema: String(temaId),
        ...(categoria !== null && { categoria: String(categoria) }),
      },
    }),
  );

  // A step without a destination is a null here and does nothing. Its row is disabled for the same
  // reason.
  const abrirPieza = (destino: Href | null) => destino && router.navigate(destino);

  return (
    <Contenido
      consulta={consulta}
      imposible={cursoId === null}
      ausente={{ icon: 'book', title: 'Este tema no está disponible' }}
      onVolver={volver}
    >
      {({ curso, temas }) => {
        const tema = temas.find(({ id }) => id === temaId);
        if (!tema) return null;
        // Each step carries its row's props plus `clave` and `destino`, which are taken off before
        // the rest is spread into FilaPieza. The ids passed in come from the loaded course and the
        // category settled above.
        const pasos = pasosDe(tema, { cursoId: curso.id, categoria });
        // Evaluations get a component of their own because they have a state and can be started or
        // continued. `abriendo` holds one piece id, so at most one of them shows as opening. The
        // notice for a topic without steps counts both lists and appears only when both are empty.
        const finales = tema.piezas.filter(({ tipo }) => tipo === 'evaluacion');
        return (
          <Pantalla refreshControl={<Recarga {...recarga} />} contentStyle={styles.page}>
            <Stack.Screen options={{ title: curso.nombre }} />
            <CabeceraTema tema={tema} token={token} />
            <ParaEstudiar
              contenidos={tema.contenidos}
              token={token}
              onAbrirArticulo={(id) =>
                router.navigate({ pathname: '/(app)/(alumno)/articulo/[id]', params: { id: String(id) } })
              }
            />
            <View style={styles.steps}>
              <TituloSeccion>Pasos del tema</TituloSeccion>
              {pasos.map(({ clave, destino, ...paso }) => (
                <FilaPieza key={clave} {...paso} disabled={!destino} onPress={() => abrirPieza(destino)} />
              ))}
              {finales.map((pieza) => (
                <Evaluacion
                  key={pieza.id}
                  pieza={pieza}
                  estado={evaluaciones.estados[pieza.id]}
                  abriendo={evaluaciones.abriendo === pieza.id}
                  disabled={!token}
                  onHacer={() => void evaluaciones.hacerEvaluacion(pieza.id)}
                  onContinuar={(testId) => evaluaciones.continuar(pieza.id, testId)}
                />
              ))}
              {pasos.length + finales.length === 0 && <Text tone="muted">Este tema aún no tiene pasos.</Text>}
            </View>
          </Pantalla>
        );
      }}
    </Contenido>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.xl },
  steps: { gap: space.s },
});
