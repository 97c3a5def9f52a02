import { useRouter } from 'expo-router';

import { STUDENT_HOME } from '@/shared/navigation/routes';

/** Goes back; whoever came by a link, and has nothing behind them, goes home. */
export function useVolver() {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : router.replace(STUDENT_HOME));
}
