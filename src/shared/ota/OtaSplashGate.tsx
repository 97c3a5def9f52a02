import { lazyComponent } from '@/shared/ui/basics/lazyComponent';

import { useOtaGate } from './useOtaGate';

// Its pictures are part of the script: they load only when there is something to show.
const PantallaActualizacion = lazyComponent(() => import('./PantallaActualizacion'), 'PantallaActualizacion');

/** Covers the app while a new version that was found at once is fetched, and offers it. */
export function OtaSplashGate() {
  const gate = useOtaGate();
  if (gate.fase !== 'descargando' && gate.fase !== 'lista') return null;
  return <PantallaActualizacion {...gate} lista={gate.fase === 'lista'} />;
}
