import { useEffect } from 'react';

import { retenerFotos } from '../jobs/fotosEnUso';

/** The photos that a form holds. Each is deleted once the form has dropped it, or is gone, and no upload needs it. */
export function useFotosEnUso(uris: (string | null | undefined)[]) {
  const todas = uris.filter(Boolean).join('\n');
  useEffect(() => retenerFotos(todas ? todas.split('\n') : []), [todas]);
}
