import type { Vibrate } from './types';

export const vibrate: Vibrate = (ms) => {
  // A page that nobody has touched yet is refused, with an error in the console.
  if (navigator.userActivation?.hasBeenActive) navigator.vibrate?.(ms);
};
