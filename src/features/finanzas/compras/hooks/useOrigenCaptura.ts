import { useRef, useState } from 'react';

import type { Origen } from '../rules/captura/origenes';
import { capturarDe } from '../jobs/captura/capturar';

/** Runs one capture at a time: a second one meanwhile opens nothing and gives null. */
export function useOrigenCaptura() {
  const [ocupado, setOcupado] = useState(false);
  const enCurso = useRef(false);

  async function capturar(origen: Origen) {
    if (enCurso.current) return null;
    enCurso.current = true;
    setOcupado(true);
    const ficheros = await capturarDe(origen);
    enCurso.current = false;
    setOcupado(false);
    return ficheros;
  }

  return { capturar, ocupado };
}
