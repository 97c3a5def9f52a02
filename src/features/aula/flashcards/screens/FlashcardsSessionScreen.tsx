/*
 * Turns the two route strings into numbers, loads a session for them and picks what to show: the
 * review, an error with a retry, a note that nothing is due, or a spinner. A session with cards is
 * handed to an inner component, which creates the review object once and redraws from its store.
 * That store's phase then decides between the cards, a spinner and the closing summary.
 */
import { Stack } from 'expo-router';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import type { SesionFlashcards } from '@/features/aula/base';
import { ErrorTest, fraseServidor } from '@/features/aula/tests';
import { enteroDe } from '@/shared/navigation/enteroDe';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Cargando } from '@/shared/ui/states/Cargando';
import { Mensaje } from '@/shared/ui/states/Mensaje';
import { signal } from '@/shared/ui/theme/tokens';

import { Completada } from '../components/Completada';
import { Estudiando } from '../components/Estudiando';
import { useSesion } from '../hooks/useSesion';
import { crearRepaso } from '../jobs/repaso';

interface FlashcardsSessionScreenProps {
  deckId: string | undefined;
  tema: string | undefined;
}

/** The cards that are due, one after the other. */
export function FlashcardsSessionScreen({ deckId, tema: pedido }: FlashcardsSessionScreenProps) {
  const volver = useVolver('/(app)/(alumno)/(tabs)/practicar');
  const categoria = enteroDe(deckId);
  // A topic of 0 counts as no topic, because `||` replaces every falsy result with undefined.
  const tema = enteroDe(pedido) || undefined;
  const { sesion, error, reintentar } = useSesion(categoria, tema);

  // Tested before the error, so cards already loaded stay on screen if a later read fails. The
  // assertion on `categoria` relies on useSesion giving no session without a category.
  if (sesion && sesion.cards.length > 0)
    return <SesionAbierta sesion={sesion} categoria={categoria!} tema={tema} onTerminar={volver} />;
  if (error)
    return (
      <ErrorTest
        texto={fraseServidor(error, ['error'], 'No se pudieron cargar las flashcards.')}
        onVolver={volver}
        onReintentar={() => void reintentar()}
      />
    );
  // Reached without an error: a session here has no cards, and a missing session is still loading.
  return (
    <Pantalla>
      {sesion ? (
        <Mensaje
          icon="check-circle"
          color={signal.good}
          title="¡Sin cartas pendientes!"
          text="No hay flashcards para repasar ahora. Vuelve más tarde."
        >
          <Button variant="outline" onPress={volver}>
            Volver
          </Button>
        </Mensaje>
      ) : (
        <Cargando />
      )}
    </Pantalla>
  );
}

interface SesionAbiertaProps {
  sesion: SesionFlashcards;
  categoria: number;
  tema: number | undefined;
  onTerminar: () => void;
}

function SesionAbierta({ sesion, categoria, tema, onTerminar }: SesionAbiertaProps) {
  // The initializer keeps one review object across renders; creating it in the body would start
  // again at the first card on each redraw. A later `sesion` prop does not reach it.
  const [repaso] = useState(() => crearRepaso({ ...sesion, categoria, tema }));
  const estado = useStore(repaso.store);
  useEffect(() => repaso.abrir(), [repaso]);

  // The header loses its back button here, so the way on is through the summary's own two actions.
  if (estado.fase === 'done') {
    return (
      <>
        <Stack.Screen
          options={{ title: 'Sesión completada', headerBackVisible: false, headerLeft: () => null }}
        />
        <Completada repaso={estado} onReintentar={repaso.reintentar} onTerminar={onTerminar} />
        <SegundoToque key="final" />
      </>
    );
  }
  if (estado.fase === 'saving') {
    return (
      <Pantalla>
        <Stack.Screen options={{ title: 'Flashcards' }} />
        <Cargando />
      </Pantalla>
    );
  }
  // `actual` counts from 0, so the first of 12 cards is titled 1/12. The key of SegundoToque
  // changes with the card and with its reveal, which mounts it anew both times.
  return (
    <>
      <Stack.Screen options={{ title: `Flashcards ${estado.actual + 1}/${sesion.cards.length}` }} />
      <Estudiando
        cartas={sesion.cards}
        repaso={estado}
        onRevelar={repaso.revelar}
        onCalificar={repaso.calificar}
      />
      <SegundoToque key={`${estado.actual} ${estado.revelada}`} />
    </>
  );
}
