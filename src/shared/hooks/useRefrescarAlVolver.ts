import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/** Fetches a screen's content again each time the user comes back to it, fresh or not. */
export function useRefrescarAlVolver(refetch: () => unknown) {
  const ultimo = useRef(refetch);
  const visto = useRef(false);
  useEffect(() => {
    ultimo.current = refetch;
  });
  useFocusEffect(
    useCallback(() => {
      if (visto.current) void ultimo.current();
      visto.current = true;
    }, []),
  );
}
