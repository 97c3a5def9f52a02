import { Platform } from 'react-native';

import { useRecargaManual } from './useRecargaManual';

interface Consulta {
  isRefetching: boolean;
  refetch: () => Promise<unknown>;
}

/**
 * Pulling a `Lista` or a `Recarga` down fetches these again. The spinner also shows when they are fetched by
 * themselves, but not on an iPhone: there it would push the content down under the reader's eyes.
 */
export function useRecarga(...consultas: Consulta[]) {
  const { recargando, recargar } = useRecargaManual(() =>
    Promise.allSettled(consultas.map((una) => una.refetch())),
  );
  return {
    refreshing: Platform.OS === 'ios' ? recargando : consultas.some((una) => una.isRefetching),
    /** The gesture alone: for a screen that fetches so often by itself that the spinner would flicker. */
    pulled: recargando,
    onRefresh: recargar,
  };
}
