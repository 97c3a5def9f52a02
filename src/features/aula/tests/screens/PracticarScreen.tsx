/*
 * Puts three ways into practice on one page: the entries drawn from the student's courses, the
 * modes in `MODOS` for the chosen category, and a link to their preparation. Access comes first:
 * its data gives both the categories to choose from and the token for the course query, so the
 * page shows a full-screen state until there is a category. The course query holds nothing back;
 * while it loads or fails, its block gets empty lists and the other cards work as usual.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { AZUL_AULA, useAprende, useAulaAcceso } from '@/features/aula/base';
import { useRefrescarAlVolver } from '@/shared/hooks/useRefrescarAlVolver';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { FilaOpcion } from '@/shared/ui/feedback/FilaOpcion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';
import { gridColumns, gutter } from '@/shared/ui/theme/breakpoints';
import { useDeviceClass } from '@/shared/ui/theme/useDeviceClass';

import { ChipsCategoria } from '../components/ChipsCategoria';
import { PracticarBloque } from '../components/PracticarBloque';
import { useCategoria } from '../hooks/useCategoria';
import { MODOS } from '../rules/modos';
import { destinoTest } from '../rules/practicar';

/** The ways into practice outside the courses. */
export function PracticarScreen() {
  const router = useRouter();
  const acceso = useAulaAcceso();
  const { categoria, elegir } = useCategoria(acceso.data?.categorias);
  const aprende = useAprende(acceso.data?.token);
  // A manual `refetch` runs even on a disabled query, so `isEnabled` keeps a return to this screen
  // from starting a request that the query itself would not make yet.
  useRefrescarAlVolver(() => aprende.isEnabled && aprende.refetch());
  const ancho = useAnchoTarjeta();
  const tarjeta = { width: ancho ?? '100%' } as const;

  if (acceso.isPending) {
    return (
      <Pantalla>
        <Cargando color={AZUL_AULA} />
      </Pantalla>
    );
  }
  // Reached once access is no longer pending, so no data means that it failed. A failed refresh
  // that still has earlier data passes on to the page.
  if (!acceso.data) {
    return (
      <Pantalla>
        <ErrorCarga onRetry={acceso.refetch} loading={acceso.isFetching} />
      </Pantalla>
    );
  }
  // Besides covering an account without categories, this narrows `categoria` to a value that the
  // handlers below can put into a route.
  if (categoria === null) {
    return (
      <Pantalla>
        <Vacio icon="book" title="No hay categorías de aula disponibles para tu cuenta." />
      </Pantalla>
    );
  }

  const { practicar = [], cursos = [], vacio } = aprende.data ?? {};
  // `vacio` outranks the list: with it set, no entry is shown even if some came, and the heading
  // below changes from "Más formas de practicar" to "Hacer un test".
  const entradas = vacio ? [] : practicar;
  return (
    <Pantalla contentStyle={styles.page}>
      <PracticarBloque
        sinTitulo
        entradas={entradas}
        cursos={cursos}
        ancho={ancho}
        onAbrir={router.navigate}
      />
      <Text variant={entradas.length > 0 ? 'headline' : 'title'} accessibilityRole="header">
        {entradas.length > 0 ? 'Más formas de practicar' : 'Hacer un test'}
      </Text>
      <ChipsCategoria categorias={acceso.data.categorias ?? []} elegida={categoria} onElegir={elegir} />
      <View style={styles.cards}>
        {MODOS.map(({ test, ...modo }) => (
          <FilaOpcion
            key={modo.label}
            opcion={modo}
            style={tarjeta}
            onPress={() =>
              router.navigate(
                test
                  ? destinoTest(categoria, test.modo, test.n)
                  : { pathname: '/(app)/(alumno)/test/temas', params: { categoria: String(categoria) } },
              )
            }
          />
        ))}
      </View>
      <TituloSeccion>Tu preparación</TituloSeccion>
      <FilaOpcion
        opcion={{ icon: 'target', label: 'Mi preparación', sub: 'Cómo vas por bloques del examen' }}
        style={tarjeta}
        onPress={() => router.navigate('/(app)/(alumno)/preparacion')}
      />
    </Pantalla>
  );
}

/** As many cards side by side as the screen has room for; no width where each takes a whole row. */
function useAnchoTarjeta() {
  const { width } = useDeviceClass();
  const columnas = gridColumns(width);
  // Takes off the margin on both sides and the gaps between cards before dividing. With a gutter
  // of 16, a width of 801 and two columns, that is (801 - 32 - 16) / 2 = 376.5, floored to 376.
  // Rounding up would make the row wider than its space and wrap the last card.
  return columnas === 1 ? undefined : Math.floor((width - 2 * gutter - gutter * (columnas - 1)) / columnas);
}

/**
 * The gap between cards must stay the same `gutter` that `useAnchoTarjeta` subtracts, or the
 * computed widths no longer fill a row exactly.
 */
const styles = StyleSheet.create({
  page: { maxWidth: '100%' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: gutter },
});
