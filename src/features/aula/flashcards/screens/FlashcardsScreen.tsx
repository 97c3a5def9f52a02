/*
 * Starts a flashcard review: the student chooses a category and opens the session for it. The
 * categories come with the classroom access, and useCategoria keeps the choice that the chips
 * change and the start row reads.
 */
import { useRouter } from 'expo-router';

import { useAulaAcceso } from '@/features/aula/base';
import { ChipsCategoria, useCategoria } from '@/features/aula/tests';
import { Text } from '@/shared/ui/basics/Text';
import { FilaOpcion } from '@/shared/ui/feedback/FilaOpcion';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { ErrorCarga } from '@/shared/ui/states/ErrorCarga';
import { Vacio } from '@/shared/ui/states/Vacio';

/** Where a review begins: the student picks a category. */
export function FlashcardsScreen() {
  const router = useRouter();
  const acceso = useAulaAcceso();
  // The list is undefined until the access has loaded, and the category can be null, which the
  // view below treats as having none to offer.
  const { categoria, elegir } = useCategoria(acceso.data?.categorias);

  // The order of the cases matters. Loading comes first, because there is no data then either and
  // the error would show instead. The error is chosen by missing data, not by a failed request, so
  // categories already loaded stay on screen if a later refresh fails. In the last case the
  // category is known not to be null, and it travels as the `deckId` of the route.
  return (
    <Pantalla>
      {acceso.isPending ? (
        <Cargando />
      ) : !acceso.data ? (
        <ErrorCarga onRetry={acceso.refetch} loading={acceso.isFetching} />
      ) : categoria === null ? (
        <Vacio icon="layers" title="No hay categorías de aula disponibles." />
      ) : (
        <>
          <Text variant="title" accessibilityRole="header">
            Flashcards
          </Text>
          <Text tone="muted">
            Repaso inteligente: la app te muestra las preguntas justo cuando estás a punto de olvidarlas.
            Revela la respuesta y dinos cómo te fue.
          </Text>
          <ChipsCategoria categorias={acceso.data.categorias ?? []} elegida={categoria} onElegir={elegir} />
          <FilaOpcion
            opcion={{ icon: 'layers', label: 'Empezar repaso', sub: 'Cartas pendientes para hoy' }}
            onPress={() =>
              router.navigate({
                pathname: '/(app)/(alumno)/flashcards/[deckId]',
                params: { deckId: String(categoria) },
              })
            }
          />
        </>
      )}
    </Pantalla>
  );
}
