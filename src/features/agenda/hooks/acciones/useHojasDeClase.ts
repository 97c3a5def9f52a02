import { useState } from 'react';

import { esExamenClase } from '../../rules/clase';
import type { Clase } from '../../services/agenda';
import { useRecordatorios } from './useRecordatorios';

type HojaDeClase = 'menu' | 'plazo' | 'cancelar' | 'copiar' | 'reasignar';

/** Which sheet the agenda has open for which class. `HojasDeClase` draws them. */
export function useHojasDeClase() {
  const [abierta, setAbierta] = useState<{ hoja: HojaDeClase; clase: Clase } | null>(null);
  const recordatorios = useRecordatorios();
  const abrir = (hoja: HojaDeClase, clase: Clase) => setAbierta({ hoja, clase });
  return {
    recordatorios,
    abrir,
    cerrar: () => setAbierta(null),
    /** The class for which that sheet is open. */
    claseDe: (hoja: HojaDeClase) => (abierta?.hoja === hoja ? abierta.clase : null),
    /** An exam is not annulled for want of a confirmation, so it is offered no deadline. */
    recordar: (clase: Clase) =>
      esExamenClase(clase.tipo_clase) ? void recordatorios.preguntarYEnviar(clase) : abrir('plazo', clase),
  };
}

export type EstadoHojasDeClase = ReturnType<typeof useHojasDeClase>;
