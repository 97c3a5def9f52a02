import { useEffect } from 'react';

import { mantenerPresencia } from '../jobs/presencia';
import { useProfesorActivo } from './useProfesorActivo';

/** Keeps the office's map up to date for as long as an instructor is at work here. */
export function usePresencia() {
  const profesor = useProfesorActivo();
  useEffect(() => (profesor === null ? undefined : mantenerPresencia()), [profesor]);
}
