import { useState } from 'react';

import { MINIMO_BUSQUEDA, useContactos } from '@/features/contactos';
import { useDebounced } from '@/shared/hooks/useDebounced';

const MAX_FILAS = 8;

/** The search for a party among the contacts of every centre. */
export function useBuscarParte() {
  const [texto, setTexto] = useState('');
  const q = useDebounced(texto).trim();
  const { data, isFetching, isError, isSuccess, isPlaceholderData, refetch } = useContactos(q, MAX_FILAS);
  // The cache may hold a longer answer to the same text, which another screen asked for.
  const filas = q.length >= MINIMO_BUSQUEDA ? (data?.results.slice(0, MAX_FILAS) ?? []) : [];
  return {
    texto,
    setTexto,
    q,
    filas,
    buscando: isFetching,
    nadie: isSuccess && !isPlaceholderData && filas.length === 0,
    fallo: isError && !isFetching,
    reintentar: refetch,
  };
}
