import { type Href, useRouter } from 'expo-router';

/** Goes back. A screen that a link has opened has nothing behind it: then the way leads to `home`. */
export function useVolver(home: Href) {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(home));
}
