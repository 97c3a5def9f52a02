import { lazy, Suspense } from 'react';

import { useOtaGate } from './useOtaGate';

// Its pictures are part of the script: they load only when there is something to show.
const PantallaActualizacion = lazy(() => import('./PantallaActualizacion'));

/** Covers the app while a new version that was found at once is fetched, and offers it. */
export function OtaSplashGate() {
  const gate = useOtaGate();
  if (gate.fase !== 'descargando' && gate.fase !== 'lista') return null;
  return (
    <Suspense fallback={null}>
      <PantallaActualizacion {...gate} lista={gate.fase === 'lista'} />
    </Suspense>
  );
}
