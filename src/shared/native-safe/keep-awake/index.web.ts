import { useEffect } from 'react';

import type { UseKeepAwake } from './types';

/** Gives how to let go. A browser takes the lock away from a hidden page, so it is asked for at each return. */
function holdWakeLock() {
  if (!('wakeLock' in navigator)) return undefined;
  let lock: Promise<WakeLockSentinel | null> | undefined;
  const release = () => void lock?.then((held) => held?.release()).catch(() => {});
  function request() {
    if (document.hidden) return;
    release();
    lock = navigator.wakeLock.request('screen').catch(() => null);
  }
  request();
  document.addEventListener('visibilitychange', request);
  return () => {
    document.removeEventListener('visibilitychange', request);
    release();
  };
}

export const useKeepAwake: UseKeepAwake = () => useEffect(() => holdWakeLock(), []);
