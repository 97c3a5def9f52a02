import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { fetchIdentidades, submitIdentidad } from './services/documentService';
import type { DocumentoLeido, OrigenDocumento } from './types';

const identidadesKey = ['identidades'];

/** The newest identities; the platform's list is not paged further. */
export const useIdentidades = () =>
  useQuery({ queryKey: identidadesKey, queryFn: () => fetchIdentidades(50, 0) });

/** Stores a document that was read; the list of identities asks again. */
export function useRegistrarIdentidad() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ documento, origen }: { documento: DocumentoLeido; origen: OrigenDocumento }) =>
      submitIdentidad(documento, origen),
    onSuccess: () => void cache.invalidateQueries({ queryKey: identidadesKey }),
  });
}
