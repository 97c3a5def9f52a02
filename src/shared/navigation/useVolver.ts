import { type Href, useNavigation, useRouter } from 'expo-router';

/**
 * Goes back. Whoever came by a link has nothing behind them, or only the tabs that the router has put there, and is
 * led to `otherwise`: their own home, if not said.
 */
export function useVolver(otherwise?: Href) {
  const router = useRouter();
  const navigation = useNavigation();
  return () => {
    if (!router.canGoBack()) return router.replace(otherwise ?? '/');
    const [debajo, esta, ...encima] = navigation.getState()?.routes ?? [];
    // Only the route that the app was opened with has a `path`.
    const porEnlace = debajo?.name === '(tabs)' && esta?.path !== undefined && encima.length === 0;
    return otherwise && porEnlace ? router.dismissTo(otherwise) : router.back();
  };
}
