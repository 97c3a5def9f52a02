import { focusManager, onlineManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { AppState } from 'react-native';

/** Tells the query cache what it cannot see on a phone: whether the app is in front, and whether there is coverage. */
export function useQueryEvents(isOnline: boolean) {
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    return () => listener.remove();
  }, []);
  useEffect(() => onlineManager.setOnline(isOnline), [isOnline]);
}
