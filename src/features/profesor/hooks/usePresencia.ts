import { useEffect } from 'react';

import { startPresencia, stopPresencia } from '../services/presencia';
import { useProfesorActivo } from './useProfesorActivo';

/** Keeps the office's map up to date for as long as an instructor is at work here. */
export function usePresencia() {
  const profesor = useProfesorActivo();
  useEffect(() => {
    if (profesor === null) return;
    startPresencia();
    return stopPresencia;
  }, [profesor]);
}
