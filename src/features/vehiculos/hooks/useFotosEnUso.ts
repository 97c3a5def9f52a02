import { useEffect } from 'react';

import { useSinGuardar } from '@/shared/hooks/sinGuardar';

import { retenerFotos } from '../jobs/fotosEnUso';

/**
 * The photos that a form holds: it has something to lose meanwhile. Each is deleted once the form has dropped it, or is
 * gone, and no upload needs it.
 */
export function useFotosEnUso(uris: (string | null | undefined)[]) {
  const todas = uris.filter(Boolean).join('\n');
  useSinGuardar(todas !== '');
  useEffect(() => retenerFotos(todas ? todas.split('\n') : []), [todas]);
}
