import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { isoDe } from '@/shared/format/calendario';

const todayKey = () => isoDe(new Date());

/** The device's day, as 2026-03-10. It moves past midnight when the screen or the app comes back, not under the thumb. */
export function useTodayKey(): string {
  const [key, setKey] = useState(todayKey);
  useFocusEffect(useCallback(() => setKey(todayKey()), []));
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => state === 'active' && setKey(todayKey()));
    return () => listener.remove();
  }, []);
  return key;
}
