import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';

import type { UseKeepAwake } from './types';

const TAG = 'kovri';
let holders = 0;

const release = () => deactivateKeepAwake(TAG).catch(() => {});

function hold() {
  holders += 1;
  // Android rejects the release once the activity has gone, and goes on counting the lock as held: the next activity's
  // window would never get one. Hence one tag for all, which is released before it is taken.
  void release();
  activateKeepAwakeAsync(TAG).catch(() => {});
  return () => {
    holders -= 1;
    if (holders === 0) void release();
  };
}

export const useKeepAwake: UseKeepAwake = () => useEffect(() => hold(), []);
