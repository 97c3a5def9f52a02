import { useState } from 'react';
import { Platform } from 'react-native';

interface Consulta {
  isRefetching: boolean;
  refetch: () => Promise<unknown>;
}

/**
 * Pulling a `Lista` or a `Recarga` down fetches these again. The spinner also shows when they are fetched by
 * themselves, but not on an iPhone: there it would push the content down under the reader's eyes.
 */
export function useRecarga(...consultas: Consulta[]) {
  const [tirando, setTirando] = useState(false);
  return {
    refreshing: Platform.OS === 'ios' ? tirando : consultas.some((una) => una.isRefetching),
    /** The gesture alone: for a screen that fetches so often by itself that the spinner would flicker. */
    pulled: tirando,
    async onRefresh() {
      setTirando(true);
      await Promise.allSettled(consultas.map((una) => una.refetch()));
      setTirando(false);
    },
  };
}
