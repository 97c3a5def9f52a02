import { useState } from 'react';
import { Platform } from 'react-native';

interface Consulta {
  isRefetching: boolean;
  refetch: () => Promise<unknown>;
}

/**
 * Pulling the screen down. The spinner also shows when the content is read again by itself, but not on an iPhone:
 * there it would push the content down under the reader's eyes.
 */
export function useRecarga(...consultas: Consulta[]) {
  const [tirando, setTirando] = useState(false);
  return {
    refreshing: Platform.OS === 'ios' ? tirando : consultas.some((una) => una.isRefetching),
    async onRefresh() {
      setTirando(true);
      await Promise.all(consultas.map((una) => una.refetch()));
      setTirando(false);
    },
  };
}
