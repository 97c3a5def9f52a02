/*
 * Shows one switch that turns document scanning in the student's record on or off. The switch is
 * drawn from local state, and each change is also handed to setEscanerFicha.
 */
import { useState } from 'react';

import { escanerFichaActivado, setEscanerFicha } from '@/features/alumnos';
import { FilaInterruptor } from '@/shared/ui/forms/FilaInterruptor';

import { Seccion } from '@/shared/ui/basics/Seccion';

export function SeccionFicha() {
  // The function itself is passed, not its result: React calls it for the first render, and later
  // renders keep the state.
  const [escaner, setEscaner] = useState(escanerFichaActivado);
  function toggleEscaner(valor: boolean) {
    setEscaner(valor);
    setEscanerFicha(valor);
  }
  return (
    <Seccion titulo="Ficha del alumno">
      <FilaInterruptor
        icon="file-text"
        label="Escanear documentos"
        help="Muestra el botón «Escanear documento» en la ficha del alumno para subir un papel (autorización, justificante…) a su expediente."
        accessibilityLabel="Escanear documentos en la ficha del alumno"
        value={escaner}
        onChange={toggleEscaner}
      />
    </Seccion>
  );
}
