import { useEffect } from 'react';

import { network } from '@/shared/native-safe/network';

import { colaCapturas } from '../services/captura/cola';

const { useFlusher, flushSoon } = colaCapturas;

/** Sends the captures that wait, on any finance screen: when the area opens, and whenever the phone reports a connection. */
export function EnvioCapturas() {
  useFlusher();
  useEffect(() => network.watch(({ connected }) => connected && flushSoon()), []);
  return null;
}
