import { useEffect, useState } from 'react';
import { useStore } from 'zustand';

import { crearCaras, type FuenteFotos } from '../jobs/caras';

/** Prepares the faces that are missing among these enrolments, again after each load (`cargadaEn`). */
export function useCaras(fuente: FuenteFotos, inscripciones: number[], cargadaEn: number) {
  const [caras] = useState(() => crearCaras(fuente));
  // By content: the list is a new one at every render.
  const lista = inscripciones.join();
  useEffect(() => {
    void caras.preparar(lista ? lista.split(',').map(Number) : []);
    return caras.parar;
  }, [caras, lista, cargadaEn]);
  return useStore(caras.store);
}
