import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { isoDe } from '@/shared/format/calendario';

import { onForeground } from './onForeground';
import { useListener } from './useListener';

const todayKey = () => isoDe(new Date());

/** The device's day, as 2026-03-10. It moves past midnight when the screen or the app comes back, not under the thumb. */
export function useTodayKey(): string {
  const [key, setKey] = useState(todayKey);
  useFocusEffect(useCallback(() => setKey(todayKey()), []));
  useListener(onForeground, () => setKey(todayKey()));
  return key;
}
