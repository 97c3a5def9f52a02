import { useQuery } from '@tanstack/react-query';

import { getTemas, tokenVigente } from '@/features/aula/base';

const DIEZ_MINUTOS = 600_000;

/** The topics of the question bank for one exam category. */
export const useTemas = (categoria: number | null, token: string | undefined) =>
  useQuery({
    queryKey: ['aula', 'temas', categoria],
    queryFn: ({ client }) => getTemas(categoria!, tokenVigente(client, token!)),
    enabled: categoria !== null && Boolean(token),
    staleTime: DIEZ_MINUTOS,
  });
