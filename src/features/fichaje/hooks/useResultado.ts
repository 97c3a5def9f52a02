import { useEffect, useState } from 'react';

import type { ContenidoOverlay } from '../rules/resultado';

const VISIBLE_MS = 2500;

/** What `FichajeOverlay` shows. A newer result takes the place of the one on show, and has its own full time. */
export function useResultado() {
  const [resultado, setResultado] = useState<ContenidoOverlay | null>(null);
  useEffect(() => {
    if (!resultado) return;
    const espera = setTimeout(() => setResultado(null), VISIBLE_MS);
    return () => clearTimeout(espera);
  }, [resultado]);
  // A copy, so that the same result twice starts the time again.
  return { resultado, mostrar: (contenido: ContenidoOverlay) => setResultado({ ...contenido }) };
}
