import { useState } from 'react';

/** A sheet that works on what it was opened with. `datos` outlives the closing, for the sheet to slide out with. */
export function useHoja<Datos>() {
  const [{ datos, visible }, setEstado] = useState({ datos: null as Datos | null, visible: false });
  return {
    datos,
    visible,
    abrir: (nuevos: Datos) => setEstado({ datos: nuevos, visible: true }),
    cerrar: () => setEstado((estado) => ({ ...estado, visible: false })),
  };
}
