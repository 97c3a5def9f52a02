import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { onForeground } from '@/shared/hooks/onForeground';
import { useListener } from '@/shared/hooks/useListener';

import { recargarRecibo, useRecibo } from '../queries';

/** A signature that was sent a moment ago may not be in the first answer yet. */
const SEGUNDA_VEZ_MS = 1000;

/** A receipt is signed outside the app: it is fetched again whenever the user may be coming back from there. */
export function useReciboAlDia(id: string) {
  const query = useRecibo(id);
  useFocusEffect(
    useCallback(() => {
      void recargarRecibo(id);
      const timer = setTimeout(() => void recargarRecibo(id), SEGUNDA_VEZ_MS);
      return () => clearTimeout(timer);
    }, [id]),
  );
  useListener(onForeground, () => void recargarRecibo(id));
  return query;
}
