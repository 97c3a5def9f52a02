import { useState } from 'react';

import { useDebounced } from '@/shared/hooks/useDebounced';

/** The search of a list, and how many rows it asks for: `paso` at first and with every new search. */
export function useBusquedaPaginada(paso: number) {
  const [texto, setTexto] = useState('');
  const escrito = useDebounced(texto).trim();
  // An emptied search holds no row back while it settles.
  const q = (texto && escrito) || undefined;
  const [pagina, setPagina] = useState({ q, limit: paso });
  if (pagina.q !== q) setPagina({ q, limit: paso });
  return {
    texto,
    setTexto,
    q,
    limit: pagina.limit,
    mas: () => setPagina({ q, limit: pagina.limit + paso }),
    alPrincipio: () => setPagina({ q, limit: paso }),
  };
}
