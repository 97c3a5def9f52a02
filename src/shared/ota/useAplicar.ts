import { useState } from 'react';

import { updates } from '@/shared/native-safe/updates';

import { puedeReiniciar } from './puedeReiniciar';

/** Restarts the app with the downloaded version; when that fails, the app goes on as it is. */
export function useAplicar(onFailed: () => void) {
  const [aplicando, setAplicando] = useState(false);
  async function aplicar() {
    if (!(await puedeReiniciar())) return;
    setAplicando(true);
    try {
      await updates.reload();
    } catch {
      setAplicando(false);
      onFailed();
    }
  }
  return { aplicando, aplicar };
}
