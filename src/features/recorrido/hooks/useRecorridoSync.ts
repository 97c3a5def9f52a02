import { useEffect } from 'react';
import { AppState } from 'react-native';

import { avisarRechazos } from '../services/avisarRechazos';
import { recuperarGrabacionHuerfana } from '../services/captura';
import { useFlusher } from '../services/colaTramos';
import { useRecorridoStore } from '../store';

/** For the instructor's layout: takes up a recording that outlived the app, sends what waits, tells what was refused. */
export function useRecorridoSync() {
  useFlusher();
  useEffect(() => {
    void recuperarGrabacionHuerfana();
    avisarRechazos();
    const dejarStore = useRecorridoStore.subscribe(avisarRechazos);
    const app = AppState.addEventListener('change', avisarRechazos);
    return () => {
      dejarStore();
      app.remove();
    };
  }, []);
}
