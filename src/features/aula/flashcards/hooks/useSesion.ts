import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import {
  conToken,
  enviarPendientes,
  getFlashcardSession,
  useAulaAcceso,
  useReintentar,
} from '@/features/aula/base';
import { precargarFotos } from '@/features/aula/tests';
import { random } from '@/shared/native-safe/random';

const NUEVAS = 20;

/**
 * Opens a review session, once: asked again, the platform would leave out the cards graded meanwhile, so not even a
 * renewed student token does it.
 */
export function useSesion(categoria: number | null, tema: number | undefined) {
  const client = useQueryClient();
  const acceso = useAulaAcceso();
  const [apertura] = useState(random.uuid);
  const sesion = useQuery({
    queryKey: ['aula', 'flashcards', apertura],
    queryFn: async () => {
      // Cards graded without coverage come again as long as the platform does not know of it.
      await enviarPendientes();
      const nueva = await conToken(client)((token) => getFlashcardSession(categoria!, token, NUEVAS, tema));
      precargarFotos(nueva.cards.map(({ imagen_url }) => imagen_url));
      return nueva;
    },
    enabled: Boolean(acceso.data?.token) && categoria !== null,
    staleTime: 'static',
    gcTime: 0,
    retry: false,
  });
  return {
    sesion: sesion.data,
    error: sesion.error ?? (acceso.data ? null : acceso.error),
    reintentar: useReintentar(acceso.data ? sesion : acceso),
  };
}
