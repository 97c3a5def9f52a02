import { useRef, useState } from 'react';

/** Runs one action at a time and ignores those that come meanwhile. Gives the mark of the one that runs, or null. */
export function useUnaALaVez<Marca>() {
  const [enCurso, setEnCurso] = useState<Marca | null>(null);
  // For whoever asks after a dialog: the state of their render is old by then.
  const ocupada = useRef(false);

  function ejecutar(marca: Marca, accion: () => Promise<unknown>) {
    if (ocupada.current) return;
    ocupada.current = true;
    setEnCurso(marca);
    void accion().finally(() => {
      ocupada.current = false;
      setEnCurso(null);
    });
  }

  return [enCurso, ejecutar] as const;
}
