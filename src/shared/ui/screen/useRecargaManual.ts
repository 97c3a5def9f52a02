import { useState } from 'react';

/** The flag of a pull to refresh. A failure is not told here: the screen's queries show their own. */
export function useRecargaManual(accion: () => Promise<unknown>) {
  const [recargando, setRecargando] = useState(false);
  async function recargar() {
    setRecargando(true);
    await Promise.allSettled([(async () => accion())()]);
    setRecargando(false);
  }
  return { recargando, recargar };
}
