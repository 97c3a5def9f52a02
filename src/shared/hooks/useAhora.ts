import { useFocusEffect } from 'expo-router';
import { startTransition, useCallback, useState } from 'react';
import { AppState } from 'react-native';

/**
 * The time in ms, for whatever is drawn from it: the React Compiler would keep a `Date.now()` of a render for ever.
 * It is taken anew at each interval while the screen is in front, and whenever the screen or the app comes back.
 * Hand in a query's `dataUpdatedAt` as `notBefore`, and it is new after each refetch too.
 */
export function useAhora(interval = 60_000, notBefore = 0): number {
  const [ahora, setAhora] = useState(Date.now);
  useFocusEffect(
    useCallback(() => {
      // In a transition: the frame that shows the screen again, or answers a touch, goes first.
      const take = () => startTransition(() => setAhora(Date.now()));
      take();
      const timer = setInterval(take, interval);
      const app = AppState.addEventListener('change', (state) => state === 'active' && take());
      return () => {
        clearInterval(timer);
        app.remove();
      };
    }, [interval]),
  );
  return Math.max(ahora, notBefore);
}
