/*
 * Checks for an update at mount and moves the phase from checking to downloading to ready. A
 * negative answer, a failure, a timeout and a postponement all set saliendo instead, and a second
 * effect then waits out the minimum time, fades the cover and hides it. Returns to the foreground
 * check and download without touching the phase.
 */
import { useEffect, useState } from 'react';
import { Animated, AppState } from 'react-native';

import { conTimeout } from '@/shared/api/conTimeout';
import { updates } from '@/shared/native-safe/updates';
import { useNativeDriver } from '@/shared/ui/layers/useDeslizar';

import { useAplicar } from './useAplicar';

type Fase = 'comprobando' | 'descargando' | 'lista' | 'oculta';

const LONGEST_CHECK = 2_500;
const LONGEST_DOWNLOAD = 20_000;
const LEAST_SHOWN = 1_200;
const BETWEEN_CHECKS = 15 * 60_000;

async function downloadIfAny(found: Promise<boolean>) {
  try {
    if (await found) await updates.download();
  } catch {
    // The next check comes with the next return to the app.
  }
}

/** Looks for a newer script bundle: at the start, where a quick one is offered at once, and later in silence. */
export function useOtaGate() {
  const [fase, setFase] = useState<Fase>(updates.enabled ? 'comprobando' : 'oculta');
  const [opacity] = useState(() => new Animated.Value(1));
  const [saliendo, setSaliendo] = useState(false);

  useEffect(() => {
    if (!updates.enabled) return;
    let lastCheck = Date.now();
    let gone = false;

    async function start() {
      const found = updates.check();
      const answer = await conTimeout(found, LONGEST_CHECK);
      // The timeout ends only the waiting: the same promise is handed on, so a late true still
      // leads to a download, out of sight.
      if (answer === 'timeout') void downloadIfAny(found);
      if (answer !== true || gone) return false;
      setFase('descargando');
      return (await conTimeout(updates.download(), LONGEST_DOWNLOAD)) !== 'timeout';
    }
    void start()
      .catch(() => false)
      .then((ready) => {
        if (gone) return;
        if (ready) setFase('lista');
        else setSaliendo(true);
      });

    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active' || Date.now() - lastCheck < BETWEEN_CHECKS) return;
      // Set before the check runs, so a failed one also counts towards the 15 minutes.
      lastCheck = Date.now();
      void downloadIfAny(updates.check());
    });
    return () => {
      gone = true;
      listener.remove();
    };
  }, []);

  // The clock starts with the first render: leaving at 300 ms waits 900 more, leaving at 3,000
  // fades at once.
  const [mounted] = useState(() => new Promise<void>((resolve) => setTimeout(resolve, LEAST_SHOWN)));
  useEffect(() => {
    if (!saliendo) return;
    let gone = false;
    void mounted.then(() => {
      if (gone) return;
      Animated.timing(opacity, { toValue: 0, duration: 350, useNativeDriver }).start(() => setFase('oculta'));
    });
    return () => {
      gone = true;
    };
  }, [saliendo, mounted, opacity]);

  const posponer = () => setSaliendo(true);
  return { fase, opacity, posponer, ...useAplicar(posponer) };
}
