import { useEffect, useState } from 'react';

import { borradoresGuardados } from '../store';

/** Until the stored drafts are "leidos", "no draft" is not to be believed. */
export function useBorradoresLeidos() {
  const [estado, setEstado] = useState<'leyendo' | 'leidos' | 'error'>('leyendo');

  useEffect(() => {
    if (estado !== 'leyendo') return;
    borradoresGuardados.restored().then(
      () => setEstado('leidos'),
      () => setEstado('error'),
    );
  }, [estado]);

  return { estado, reintentar: () => setEstado('leyendo') };
}
