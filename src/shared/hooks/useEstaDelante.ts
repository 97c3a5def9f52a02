import { useNavigation } from 'expo-router';
import { useEffect, useRef } from 'react';

/**
 * Gives a question to ask after every wait (an answer, a dialog, a picker): is the caller still drawn, on the screen
 * that is in front? If not, go nowhere, ask nothing and open nothing: it would happen to another screen. A write that
 * failed is still told, by a toast. A sheet or a dialog above the screen does not count as covering it.
 */
export function useEstaDelante(): () => boolean {
  const navigation = useNavigation();
  const drawn = useRef(true);
  useEffect(() => {
    drawn.current = true;
    return () => {
      drawn.current = false;
    };
  }, []);
  return () => drawn.current && navigation.isFocused();
}
