import { useEffect } from 'react';

import { onForeground } from '@/shared/hooks/onForeground';
import { useListener } from '@/shared/hooks/useListener';

import { avisarRechazos } from '../jobs/avisarRechazos';
import { recuperarGrabacionHuerfana } from '../jobs/captura';
import { useFlusher } from '../jobs/colaTramos';
import { useRecorridoStore } from '../store';

/** For the instructor's layout: takes up a recording that outlived the app, sends what waits, tells what was refused. */
export function useRecorridoSync() {
  useFlusher();
  useListener(useRecorridoStore.subscribe, avisarRechazos);
  useListener(onForeground, avisarRechazos);
  useEffect(() => {
    void recuperarGrabacionHuerfana();
    avisarRechazos();
  }, []);
}
