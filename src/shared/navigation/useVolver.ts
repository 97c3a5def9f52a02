import { type Href, useRouter } from 'expo-router';

/** Goes back. Whoever came by a link has nothing behind them, and is led to `otherwise`: their own home, if not said. */
export function useVolver(otherwise: Href = '/') {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(otherwise));
}
