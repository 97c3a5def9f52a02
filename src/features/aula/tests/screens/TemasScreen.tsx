/*
 * Lists the topics of one category under sticky block headings, and opens a topic test on a press.
 * The category comes from the route or, failing that, from the account's access, and then feeds
 * the topics query together with the token. `porBloque` turns the answer into the sections of the
 * list. A single check for "nothing to list" leads to the loading, empty and error states, so
 * topics already loaded stay on screen when a later refresh fails.
 */
import { Stack, useRouter } from 'expo-router';
import { Pressable, SectionList, StyleSheet, View } from 'react-native';

import { AZUL_AULA, useAulaAcceso, useReintentar } from '@/features/aula/base';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { Icono } from '@/shared/ui/basics/Icono';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { columna } from '@/shared/ui/theme/columna';
import { slate, space, tone } from '@/shared/ui/theme/tokens';

import { useTemas } from '../queries';
import { destinoTest } from '../rules/practicar';
import { porBloque, type TemaBanco } from '../rules/temas';

/**
 * The most questions asked for in a topic test. A topic with 8 questions gives a test of 8, one
 * with 35 a test of 20.
 */
const MAXIMO = 20;

interface TemasScreenProps {
  categoria: string | undefined;
}

/** The topics of an exam category, each a test of its own. */
export function TemasScreen({ categoria: pedida }: TemasScreenProps) {
  const router = useRouter();
  const acceso = useAulaAcceso();
  // A category in the route wins, and need not wait for access to be known. Without a usable one
  // this is null until access arrives, then the first category of the account, and still null if
  // it has none.
  const categoria = enteroDe(pedida) ?? acceso.data?.categorias?.[0]?.id ?? null;
  const temas = useTemas(categoria, acceso.data?.token);
  // Retries whichever query is holding the screen up: access while it has no data, the topics
  // after that.
  const reintentar = useReintentar(acceso.data ? temas : acceso);
  const bloques = porBloque(temas.data?.temas ?? []);

  // Loading is tested before emptiness, as both have no blocks. `isLoading` is true only during a
  // first fetch, whereas a disabled query stays pending for good, so `temas.isPending` could leave
  // the spinner turning for an account without a category.
  if (bloques.length === 0 || categoria === null) {
    return (
      <Pantalla>
        <Stack.Screen options={{ title: 'Temas' }} />
        {acceso.isPending || temas.isLoading ? (
          <Cargando color={AZUL_AULA} />
        ) : acceso.data && !temas.error ? (
          <Vacio icon="book" title="No hay temas disponibles para esta categoría." />
        ) : (
          <ErrorCarga onRetry={reintentar} loading={acceso.isFetching || temas.isFetching} />
        )}
      </Pantalla>
    );
  }

  // The page's own scrolling is off because the `SectionList` scrolls, and nesting it in another
  // vertical scroll view would defeat its virtualization.
  return (
    <Pantalla scroll={false}>
      <Stack.Screen options={{ title: 'Test por temas' }} />
      <SectionList
        sections={bloques}
        keyExtractor={(tema) => String(tema.id)}
        stickySectionHeadersEnabled
        contentContainerStyle={styles.list}
        renderSectionHeader={({ section }) => (
          <TituloSeccion capitals style={styles.block}>
            {section.bloque}
          </TituloSeccion>
        )}
        renderItem={({ item }) => (
          <FilaTema
            tema={item}
            onPress={() =>
              router.navigate(destinoTest(categoria, 'tematico', Math.min(MAXIMO, item.n_preguntas), item.id))
            }
          />
        )}
      />
    </Pantalla>
  );
}

/**
 * The caption gives the size of the whole topic, not of the test: 35 questions read "35 preguntas"
 * although the press asks for 20.
 */
const FilaTema = ({ tema, onPress }: { tema: TemaBanco; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.texts}>
      <Text strong>{tema.nombre}</Text>
      <Text variant="caption" tone="muted">{`${tema.n_preguntas} preguntas`}</Text>
    </View>
    <Icono name="chevron-right" color={slate[400]} />
  </Pressable>
);

/**
 * `block` needs its opaque background: the headings are sticky, and rows scrolling beneath them
 * would show through.
 */
const styles = StyleSheet.create({
  list: { ...columna, paddingBottom: space.xxl },
  block: {
    paddingHorizontal: space.l,
    paddingTop: space.l,
    paddingBottom: space.s,
    backgroundColor: tone.white,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  pressed: { backgroundColor: slate[100] },
  texts: { flex: 1, gap: 2 },
});
