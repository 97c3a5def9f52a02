/*
 * Fades in a line about a missing connection or attendance rolls still to be sent. Network state,
 * queue and store all go into `avisoCola`, which returns an icon and a text, or nothing to show.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

import { ownerIsSignedIn } from '@/shared/offline/ownership';
import { useNetworkStatus } from '@/shared/offline/useNetworkStatus';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { avisoCola } from '../rules/avisoCola';
import { colaAsistencia } from '../jobs/colaAsistencia';
import { useAsistenciaStore } from '../store';

function Aparece({ children }: { children: ReactNode }) {
  // The initialiser makes one value for the component's lifetime, so a change of text does not
  // restart the fade; it plays again only after the line has gone and come back.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver does not exist on the web.
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [opacity]);
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}

/** Amber for a lack of connection, blue for rolls that wait or are on their way. */
export function OfflineBanner() {
  const { isConnected } = useNetworkStatus();
  // Rolls that `ownerIsSignedIn` turns down are not counted.
  const pendientes = colaAsistencia.useWaiting().filter(ownerIsSignedIn).length;
  const isSyncing = useAsistenciaStore((state) => state.isSyncing);
  const aviso = avisoCola(pendientes, { isSyncing, offline: !isConnected });
  if (!aviso) return null;
  const look = aviso.icon === 'wifi-off' ? ({ tone: 'warning' } as const) : { background: '#eff6ff' };
  return (
    <Aparece>
      <LineaAviso icon={aviso.icon} {...look}>
        {aviso.texto}
      </LineaAviso>
    </Aparece>
  );
}
