import { AppState } from 'react-native';

/** Calls back whenever the app comes to the front again, until the returned function is called. */
export function onForeground(listener: () => void) {
  const change = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => change.remove();
}
