import { useMutation, useQueryClient } from '@tanstack/react-query';

import { submitIdentidad } from './services/documentService';
import type { DocumentoLeido, OrigenDocumento } from './types';

export const identidadesKey = ['identidades'];

/** Stores a document that was read; the list of identities asks again. */
export function useRegistrarIdentidad() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ documento, origen }: { documento: DocumentoLeido; origen: OrigenDocumento }) =>
      submitIdentidad(documento, origen),
    onSuccess: () => void cache.invalidateQueries({ queryKey: identidadesKey }),
  });
}
