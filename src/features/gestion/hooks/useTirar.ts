import { useRecarga } from '@/shared/ui/screen/useRecarga';

/** The pull of a home: asks again for the blocks on show, and spins for that alone. A hidden block is `false`. */
export function useTirar(consultas: ({ refetch: () => Promise<unknown> } | false)[]) {
  const { pulled, onRefresh } = useRecarga({
    isRefetching: false,
    refetch: () => Promise.allSettled(consultas.map((una) => una && una.refetch())),
  });
  return { refreshing: pulled, onRefresh };
}
