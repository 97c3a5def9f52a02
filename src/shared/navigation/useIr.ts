import { type Href, useRouter } from 'expo-router';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';

/** Pushes a screen, or changes to a tab beside this one. The second of two taps finds this one covered, and does not push it again. */
export function useIr() {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  return (destino: Href) => {
    if (estaDelante()) router.push(destino);
  };
}
